@echo off
rem Makes a folder for players of one system, and an archive of it: package windows, linux or mac.
cd /d "%~dp0"
dotnet run -c Release --project tools/Package -- %*
