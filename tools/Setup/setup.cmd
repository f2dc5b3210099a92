@echo off
rem Shared by play.cmd and test.cmd.
set DOTNET_NOLOGO=1
set DOTNET_CLI_TELEMETRY_OPTOUT=1
rem A later SDK brings only its own runtime.
if not defined DOTNET_ROLL_FORWARD set DOTNET_ROLL_FORWARD=Major
dotnet --list-sdks 2>nul | findstr /r "^[1-9][0-9]\." >nul && exit /b 0
echo Lantern Shadow needs the .NET SDK, version 10 or later. Install it with: winget install Microsoft.DotNet.SDK.10
echo Then open a new window: this one cannot find it yet.
exit /b 1
