# 给作者过目数据的工具，见 tools/看特效、tools/看技能、tools/看装备 与 tools/看平衡。
foreach(TOOL effect_sheet:看特效 skill_table:看技能 gear_table:看装备 balance_table:看平衡)
  string(REPLACE ":" ";" TOOL ${TOOL})
  list(GET TOOL 0 TARGET)
  list(GET TOOL 1 NAME)
  add_executable(${TARGET} EXCLUDE_FROM_ALL tools/${NAME}.cpp)
  set_target_properties(${TARGET} PROPERTIES OUTPUT_NAME ${NAME})
  target_link_libraries(${TARGET} PRIVATE ${WHOLE_CORE})
endforeach()
