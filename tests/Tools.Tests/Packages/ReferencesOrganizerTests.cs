/*
 * Packs a small content folder, written anew for each test, and reads the results back. The
 * organizer builds packages from the descriptions in references_organizer.json and saves them
 * below Resources/ExternalResources, while PackedContent does this only when something has
 * changed. The constructor points the repository's static root path at the folder, so the tests
 * depend on running one after another, as xUnit does within a class.
 */
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;
using Murvel.Tools.Commands;
using Murvel.Packing;

namespace Murvel.Tools.Tests.Packages;

public sealed class ReferencesOrganizerTests : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory().FullName;

    public ReferencesOrganizerTests()
    {
        Write("Resources/references_organizer.json", """
            {"packages": {
              "references": {"package_name": "references", "file_descriptor": "tables.json"},
              "patch_notes": {"package_name": "patch_notes", "single_file": "../text/notes.json"},
              "server_only": {"package_name": "server_only", "single_file": "../text/notes.json", "no_builtin": true},
              "localization_strings": {"package_name": "texts", "single_file": "../text/notes.json"}
            }}
            """);
        // The order b, a is deliberate: packed tables follow this list, not the alphabet. The
        // empty catalog is there to show that it leaves no key.
        Write("design/tables.json", """{"files": ["b.json", "a.json"], "catalogs": ["trees", "empty"]}""");
        Write("design/a.json", """{"x": null, "y": 1.50}""");
        Write("design/b.json", "{}");
        Write("design/trees/oak.json", """{"n": 1}""");
        Write("design/trees/Zebrano.json", """{"n": 2}""");
        Directory.CreateDirectory(Path.Combine(_content, "design/empty"));
        // The spaces, the line end and the letter outside ASCII show whether a single file is
        // packed as it was written.
        Write("text/notes.json", "{ \"text\": \"ü\" }\n");
        ReferencesRepository.AssetsRootPath = _content;
    }

    public void Dispose() => Directory.Delete(_content, recursive: true);

    private void Write(string file, string text)
    {
        var path = Path.Combine(_content, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private string Exported(string file) => Path.Combine(_content, "Resources/ExternalResources", file);

    [Fact]
    public void PackedFilesHoldWhatWasWrittenAndTheirRevision()
    {
        ReferencesOrganizer.BuildPackagesData(onlyRawNode: false, null).ForEach(package => ReferencesOrganizer.SaveBuiltinExport(package));

        var bytes = File.ReadAllBytes(Exported("references.bytes"));
        // The revision is the hash of the packed bytes, so it has to be written from the same
        // bytes as the archive.
        Assert.Equal(BinaryHash.Hash(bytes).ToString(), File.ReadAllText(Exported("references_revision.txt")));
        ReferencesRepository.ValidateBytesArchiveFromExternalSource(bytes, "references");
        // The null of x is dropped and 1.50 becomes 1.5. Zebrano comes before oak, as capitals
        // sort first in ordinal order.
        Assert.Equal(
            """{"b":{},"a":{"y":1.5},"trees":{"Zebrano":{"n":2},"oak":{"n":1}}}""",
            JSONUtil.ToJsonText(ReferencesRepository.UnpackFromBytes(bytes), minify: true));
        Assert.Equal("{ \"text\": \"ü\" }\n", CryptoApi.DecompressXorInPlaceAlloc(File.ReadAllBytes(Exported("patch_notes.bytes"))));
        // A package marked no_builtin is built, but not saved with the others.
        Assert.False(File.Exists(Exported("server_only.bytes")));
    }

    [Fact]
    public void TreesAloneAreBuiltOfPackagesWithManyFiles()
    {
        var packages = ReferencesOrganizer.BuildPackagesData(onlyRawNode: true, null);
        Assert.Equal(["references", "patch_notes", "server_only", "localization_strings"], packages.Select(package => package.Description.Id));
        // With raw nodes only, the compression is left out.
        Assert.All(packages, package => Assert.Null(package.CompressedData));
        Assert.Equal(["references"], ReferencesOrganizer.BuildWholeReferencesNodeObjects(null).Keys);
    }

    [Fact]
    public void PackagesFollowTheContent()
    {
        // Each call refreshes the packages before reading, so a change to the notes shows in the
        // next call.
        string Notes() => CryptoApi.DecompressXorInPlaceAlloc(File.ReadAllBytes(Path.Combine(PackedContent.Refresh(_content), "patch_notes.bytes")));
        Assert.Contains("ü", Notes());
        Write("text/notes.json", """{ "text": "new" }""");
        Assert.Contains("new", Notes());

        var packed = File.GetLastWriteTimeUtc(Exported("references.bytes"));
        PackedContent.Refresh(_content);
        // An unchanged write time shows that the second refresh packed nothing; the missing file
        // below makes it pack again.
        Assert.Equal(packed, File.GetLastWriteTimeUtc(Exported("references.bytes")));
        File.Delete(Exported("references.bytes"));
        PackedContent.Refresh(_content);
        Assert.True(File.Exists(Exported("references.bytes")));
    }

    [Fact]
    public void NothingIsPackedFromContentWithErrors()
    {
        Write("design/a.json", "{");
        // The lone brace is not valid JSON, so the command returns 1 and leaves no archive behind.
        Assert.Equal(1, CommandLine.Run(["pack", _content]));
        Assert.False(File.Exists(Exported("references.bytes")));
    }
}
