# 给作者试听合成的声音，见 tools/听音。
add_executable(audition EXCLUDE_FROM_ALL tools/听音.cpp)
set_target_properties(audition PROPERTIES OUTPUT_NAME 听音)
target_link_libraries(audition PRIVATE ${WHOLE_CORE})
