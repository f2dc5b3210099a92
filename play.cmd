@echo off
rem Plays Lantern Shadow: builds, and opens the window.
call "%~dp0tools\Setup\setup.cmd" || exit /b 1
dotnet run --project "%~dp0src\Desktop" -c Release -- %*
