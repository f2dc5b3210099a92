@echo off
rem Builds everything and runs all tests.
call "%~dp0tools\Setup\setup.cmd"
if errorlevel 1 exit /b 1
dotnet test "%~dp0Lantern.slnx" -c Release %*
