# 存档的加密口令与盐。一经发布再也不能改，否则所有存档都打不开；也不可写进日志。
set(SAVE_PASSPHRASE "lanterns-go-down-and-stories-climb-back-up" CACHE STRING "存档口令：42 个可打印的 ASCII 字符")
set(SAVE_SALT "well-of-999-steps" CACHE STRING "存档的盐：17 个可打印的 ASCII 字符")
set_source_files_properties(
  src/frontend/存档加密.cpp PROPERTIES COMPILE_DEFINITIONS "存档口令=\"${SAVE_PASSPHRASE}\";存档盐=\"${SAVE_SALT}\"")
