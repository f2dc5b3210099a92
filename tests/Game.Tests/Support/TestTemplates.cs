using System.IO.Compression;

namespace Lantern.Game.Tests;

/// <summary>Templates that only one test needs; they last as long as its stage.</summary>
public static class TestTemplates
{
    public static string Add(string id, string root)
    {
        using var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        using (var file = new StreamWriter(zip.CreateEntry($"templates/tests/{id}.xml").Open()))
            file.Write($"<template>{root}</template>");
        Content.Open(bytes.ToArray());
        return id;
    }
}
