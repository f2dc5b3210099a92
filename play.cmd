@echo off
rem Plays Lantern Shadow: builds, and opens the window.
call "%~dp0tools\Setup\setup.cmd"
if errorlevel 1 goto failed
echo Building (the first time it downloads 350 MB, and takes some minutes) ...
dotnet publish "%~dp0src\Desktop" -c Release -v:m -nologo
if errorlevel 1 goto failed
dotnet "%~dp0artifacts\publish\Desktop\release\Lantern.Desktop.dll" %*
exit /b

:failed
rem After a double click, the window would close before the message could be read.
pause
exit /b 1
