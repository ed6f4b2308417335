/*
 * Checks how a content package is described, recognised and unpacked. A description turns a short
 * JSON text into the package's addresses and file names. Pack builds the bytes of a valid package,
 * which the later tests hand over whole, cut short or altered. Validation only has to tell a
 * package from a web page or an error answer, while unpacking has to give a tree or fail with an
 * expected kind of exception.
 */
using System.Text;
using System.Text.Json;
using CsCheck;
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Packages;

public class ReferencesPackageTests
{
    private static ReferencesPackageDescription Describe(string json) =>
        new("references", JSONUtil.ReadJsonUnwrap(json), "/content/design", "/data");

    /// <summary>
    /// Compresses first and applies the key to the result, so unpacking has to go the other way
    /// round. The buffer may be larger than the compressed data, hence the cut to the returned
    /// length.
    /// </summary>
    private static byte[] Pack(string text)
    {
        byte[] bytes = [];
        // The length is counted in bytes, not characters: the "ä" used below takes two bytes in
        // UTF-8.
        var length = CryptoApi.CompressToBuffer(Encoding.UTF8.GetBytes(text), Encoding.UTF8.GetByteCount(text), ref bytes);
        CryptoApi.XorBytesInPlace(CryptoApi.PackageKey, bytes);
        return bytes[..length];
    }

    /// <summary>
    /// The data address gets a slash only where the root does not end in one; slashes already there
    /// are kept, even two.
    /// </summary>
    [Theory]
    [InlineData("http://cdn", "http://cdn/static/references/12/refs.bytes?revision=7", "http://cdnrevision/references/12")]
    [InlineData("http://cdn/", "http://cdn/static/references/12/refs.bytes?revision=7", "http://cdn/revision/references/12")]
    [InlineData("http://cdn//", "http://cdn//static/references/12/refs.bytes?revision=7", "http://cdn//revision/references/12")]
    public void ServersAreAskedAtFixedUrls(string root, string dataUrl, string revisionUrl)
    {
        var package = Describe("""{"package_name":"refs"}""");
        Assert.Equal(dataUrl, package.GetRemoteUrlWithRevision(root, 12, 7));
        Assert.Equal(revisionUrl, package.GetRemoteRevisionUrl(root, 12));
    }

    [Fact]
    public void CopiesHaveFixedNamesAndMayBeMissing()
    {
        var package = Describe("""{"package_name":"refs","cache_filename":"refs.cache","optimization":{"behavior_tree_id":true}}""");
        Assert.Equal(("ExternalResources/refs", "ExternalResources/refs_revision"), (package.BuiltinResource, package.BuiltinResourceRevision));
        // The path keeps its ".." as written and is not resolved.
        Assert.Equal("/content/design/../Resources/ExternalResources/refs_revision.txt", package.PackageExportFileRevision);
        Assert.Equal(("/data/refs.cache", "/data/refs.cache.revision"), (package.CacheFile, package.CacheFileRevision));
        Assert.True(package.Optimization!.BehaviorTreeID);

        package = Describe("""{"no_builtin":true}""");
        Assert.Null(package.BuiltinResource);
        Assert.Null(package.Optimization);
    }

    /// <summary>
    /// Twelve bytes are the least a references archive may have, while localization_strings may
    /// even be empty. Twelve zero bytes pass, because validation does not unpack. GetBytes writes
    /// no byte order mark, so the UTF-16 pages must be recognised by their content, and the error
    /// quotes them as readable text.
    /// </summary>
    public static TheoryData<byte[], string, string?> Answers => new()
    {
        { new byte[11], "references", "references: archive size is less then minimal" },
        { new byte[12], "references", null },
        { [], "localization_strings", null },
        { Encoding.UTF8.GetBytes("<!doctype><HTML>"), "references", "references: is web html response\n<!doctype><HTML>" },
        { Encoding.Unicode.GetBytes("<html lang=x>"), "references", "references: is web html response\n<html lang=x>" },
        { Encoding.BigEndianUnicode.GetBytes("<body></html>"), "references", "references: is web html response\n<body></html>" },
        { Encoding.UTF8.GetBytes("""{ "error" : "none"}"""), "patch_notes", "patch_notes: is web json<key:value> response\n{ \"error\" : \"none\"}" },
        { Pack("""{"items":{"a":{"b":1}}}"""), "references", null },
    };

    [Theory]
    [MemberData(nameof(Answers))]
    public void WhatAWebServerSendsInsteadIsRecognised(byte[] bytes, string package, string? error)
    {
        // Record.Exception gives null when nothing is thrown, which matches the rows that expect
        // no error.
        var caught = Record.Exception(() => ReferencesRepository.ValidateBytesArchiveFromExternalSource(bytes, package));
        Assert.Equal(error, caught?.Message);
        Assert.True(caught is null or InvalidOperationException);
    }

    // Whatever happens to a package on its way, there is an error or a tree, and no memory for what it only claims.
    [Fact]
    public void ADamagedPackageFailsWithAnErrorOfItsKind()
    {
        // The 200 items repeat only 17 different texts, so the packed form is much shorter than
        // the tree it stands for.
        var whole = Pack(JSONUtil.ToJsonText(
            new RawNode { ["items"] = new RawList(Enumerable.Range(0, 200).Select(i => (object?)$"item {i % 17}")) }, minify: true));
        // Each sample cuts the package at some length and overwrites up to four bytes. Changes
        // beyond the cut have no effect, and with none at full length the package is intact, so
        // success has to be allowed too.
        Gen.Select(Gen.Int[0, whole.Length], Gen.Select(Gen.Int[0, whole.Length - 1], Gen.Byte).Array[0, 4]).Sample((length, changes) =>
        {
            // A fresh copy is needed because the samples share the whole package.
            var bytes = whole.ToArray();
            foreach (var (at, value) in changes)
                bytes[at] = value;
            // The counter belongs to the current thread, so samples running in parallel do not add
            // to each other's figures.
            var before = GC.GetAllocatedBytesForCurrentThread();
            var error = Record.Exception(() => ReferencesRepository.UnpackFromBytes(bytes[..length]));
            Assert.True(error is null or ArgumentException or JsonException or InvalidCastException, error?.ToString());
            // The limit covers everything allocated since the reading above, including the cut
            // copy and any exception. A damaged length field that made the reader reserve a huge
            // buffer would go over it.
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 4_000_000);
        }, iter: 3000);
    }

    [Fact]
    public void UnpackingGivesTheTreeAndUsesTheBytesUp()
    {
        var bytes = Pack("""{"ä":[1,2.5]}""");
        var kept = bytes.ToArray();
        Assert.Equal([1, 2.5], ReferencesRepository.UnpackFromBytes(bytes).GetArray("ä"));
        // Unpacking works in the array it is given, so a caller that still needs the packed bytes
        // has to copy them beforehand.
        Assert.NotEqual(kept, bytes);
    }
}
