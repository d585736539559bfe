# tests/ 的每个子目录编成一个测试程序，由 CTest 运行；直接放在 tests/ 下的头文件是公用的。
# bench/ 编成一个基准程序。
find_package(GTest REQUIRED)
find_package(benchmark REQUIRED)
enable_testing()

add_custom_target(tests)
file(GLOB_RECURSE TEST_SOURCES RELATIVE ${CMAKE_SOURCE_DIR} CONFIGURE_DEPENDS tests/*/*.cpp)
set(GROUPS ${TEST_SOURCES})
list(TRANSFORM GROUPS REPLACE "^tests/([^/]+)/.*" "\\1")
list(REMOVE_DUPLICATES GROUPS)
foreach(GROUP IN LISTS GROUPS)
  set(GROUP_SOURCES ${TEST_SOURCES})
  list(FILTER GROUP_SOURCES INCLUDE REGEX "^tests/${GROUP}/")
  add_executable(test_${GROUP} ${GROUP_SOURCES})
  target_include_directories(test_${GROUP} PRIVATE tests)
  target_link_libraries(test_${GROUP} PRIVATE ${WHOLE_CORE} GTest::gtest_main)
  add_test(NAME ${GROUP} COMMAND test_${GROUP} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
  add_dependencies(tests test_${GROUP})
endforeach()

# tests/play/ 的每份脚本也是一个测试：真正的游戏，没有窗口，各在自己的进程与数据目录里。
file(GLOB PLAY_SCRIPTS RELATIVE ${CMAKE_SOURCE_DIR} CONFIGURE_DEPENDS tests/play/*.txt)
foreach(SCRIPT IN LISTS PLAY_SCRIPTS)
  get_filename_component(NAME ${SCRIPT} NAME_WE)
  add_test(NAME 演练.${NAME} COMMAND game ${SCRIPT} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
endforeach()
add_dependencies(tests game)

file(GLOB BENCH_SOURCES CONFIGURE_DEPENDS bench/*.cpp)
add_executable(bench ${BENCH_SOURCES})
target_link_libraries(bench PRIVATE ${WHOLE_CORE} benchmark::benchmark_main)
