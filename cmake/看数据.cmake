# 给作者过目数据的工具，见 tools/看特效 与 tools/看技能。
foreach(TOOL effect_sheet:看特效 skill_table:看技能)
  string(REPLACE ":" ";" TOOL ${TOOL})
  list(GET TOOL 0 TARGET)
  list(GET TOOL 1 NAME)
  add_executable(${TARGET} EXCLUDE_FROM_ALL tools/${NAME}.cpp)
  set_target_properties(${TARGET} PROPERTIES OUTPUT_NAME ${NAME})
  target_link_libraries(${TARGET} PRIVATE ${WHOLE_CORE})
endforeach()
