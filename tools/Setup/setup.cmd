@echo off
rem Shared by play.cmd and test.cmd.
set DOTNET_NOLOGO=1
set DOTNET_CLI_TELEMETRY_OPTOUT=1
dotnet --list-sdks 2>nul | findstr /r "^[1-9][0-9]\." >nul && exit /b 0
echo Lantern Shadow needs the .NET SDK, version 10 or later. Install it with: winget install Microsoft.DotNet.SDK.10
exit /b 1
