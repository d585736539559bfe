# assets/精灵/ 的记录与手绘图汇成一份图片包，游戏启动时读入。
set(PICTURE_PACK ${GENERATED_DIR}/图片.tsv)
file(GLOB_RECURSE PICTURE_SOURCES CONFIGURE_DEPENDS assets/精灵/*.json assets/精灵/*.svg assets/精灵/*.mjs)
file(GLOB PICTURE_TOOLS CONFIGURE_DEPENDS tools/*.mjs)
file(CONFIGURE OUTPUT ${GENERATED_DIR}/图片清单.txt CONTENT "${PICTURE_SOURCES}")  # 删去文件也要重做
add_custom_command(
  OUTPUT ${PICTURE_PACK}
  COMMAND ${CMAKE_SOURCE_DIR}/scripts/准备  # 直接用 cmake 编译时，图标包可能还没取来
  COMMAND node ${CMAKE_SOURCE_DIR}/tools/打包图片.mjs assets/精灵 ${PICTURE_PACK}
  WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
  DEPENDS ${PICTURE_SOURCES} ${PICTURE_TOOLS} ${GENERATED_DIR}/图片清单.txt
  COMMENT "汇集图片"
  VERBATIM)
add_custom_target(pictures DEPENDS ${PICTURE_PACK})

# 给作者过目图片的样张，见 tools/看图。
add_executable(contact_sheet EXCLUDE_FROM_ALL tools/看图.cpp)
set_target_properties(contact_sheet PROPERTIES OUTPUT_NAME 看图)
target_link_libraries(contact_sheet PRIVATE PkgConfig::SDL)
