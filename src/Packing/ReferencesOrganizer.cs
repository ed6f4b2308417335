/*
 * Turns package descriptions into packages and writes their packed bytes to disk. Build does the
 * work for one description: it loads and merges many files into a tree, compiles authored trees
 * into it, optimizes it and prints it as JSON, or takes a single file's text as it stands. That
 * text is then compressed and XORed, and SaveBuiltinExport stores the result with its hash. One
 * options object serves all packages of a run, so they are built one after the other.
 */
using System.Globalization;
using System.Text;
using Murvel.Client.Characters;
using Murvel.Shared.Authoring;
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Packing;

/// <summary>Builds packages from the content as it is written.</summary>
public static partial class ReferencesOrganizer
{
    /// <summary>Builds every package; with <paramref name="onlyRawNode"/>, only the trees of those of many files.</summary>
    public static List<Package> BuildPackagesData(bool onlyRawNode, OptimizeOptions? opts) =>
        BuildPackagesData(ReferencesOrganizerDescription.LoadFromLocal(), onlyRawNode, opts);

    public static List<Package> BuildPackagesData(ReferencesOrganizerDescription organizer, bool onlyRawNode, OptimizeOptions? opts) =>
        organizer.Packages.Values
            .Select(description => Build(description, onlyRawNode, opts))
            .ToList();

    /// <summary>The tree of each package of many files, by package id.</summary>
    public static Dictionary<string, RawNode> BuildWholeReferencesNodeObjects(OptimizeOptions? opts) =>
        BuildPackagesData(onlyRawNode: true, opts)
            .Where(package => package.RawNode != null)
            .ToDictionary(package => package.Description.Id, package => package.RawNode!);

    /// <summary>Writes the copy that the game carries, and its revision beside it. 0: there is none to write.</summary>
    public static int SaveBuiltinExport(Package package)
    {
        if (package.CompressedData == null)
            return 0;

        // The hash covers the bytes as they lie in the file, after compression and XOR. The data
        // is replaced before its revision.
        var revision = BinaryHash.Hash(package.CompressedData);
        var file = Path.GetFullPath(package.Description.PackageExportFile);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        Replace(file, package.CompressedData);
        Replace(
            Path.GetFullPath(package.Description.PackageExportFileRevision),
            Encoding.ASCII.GetBytes(revision.ToString(CultureInfo.InvariantCulture)));
        return revision;
    }

    /// <summary>The package file of a JSON text.</summary>
    public static byte[] CompressToXorAlloc(string text)
    {
        // Compression comes first and the XOR last, so a reader has to undo the XOR before it
        // decompresses.
        var bytes = CompressAlloc(Encoding.UTF8.GetBytes(text));
        CryptoApi.XorBytesInPlace(CryptoApi.PackageKey, bytes);
        return bytes;
    }

    public static byte[] CompressAlloc(byte[] bytes)
    {
        byte[] buffer = [];
        // The buffer can be longer than the data in it; only the returned length counts, and the
        // range copies just that part.
        var length = CryptoApi.CompressToBuffer(bytes, bytes.Length, ref buffer);
        return buffer[..length];
    }

    /// <summary>A game that is reading the old file reads it to its end.</summary>
    private static void Replace(string file, byte[] bytes)
    {
        // The bytes are written in full under another name in the same folder. If that fails, the
        // old file is still whole, and a leftover is overwritten next time.
        var whole = $"{file}.new";
        File.WriteAllBytes(whole, bytes);
        File.Move(whole, file, overwrite: true);
    }

    private static Package Build(ReferencesPackageDescription description, bool onlyRawNode, OptimizeOptions? opts)
    {
        RawNode? node = null;
        string? text = null;
        if (description.HasManyFiles)
        {
            node = ReferencesRepository.LoadFromLocal(description);
            // Trees are compiled before the optimization, so that it sees their entries too.
            CompileTrees(node, description);
            Optimize(node, description, opts);
            text = onlyRawNode ? null : JSONUtil.ToJsonText(node, minify: true);
        }
        else if (description.SingleFile != null && !onlyRawNode)
        {
            text = File.ReadAllText(Path.Combine(description.ResourcesRoot, description.SingleFile));
        }

        // With NoBuiltin the package keeps its text but gets no bytes, and SaveBuiltinExport then
        // returns 0. A single file with onlyRawNode has neither tree, text nor bytes.
        var compressed = text == null || description.NoBuiltin ? null : CompressToXorAlloc(text);
        return new Package(description, node, text, compressed);
    }

    private static void CompileTrees(RawNode tables, ReferencesPackageDescription description)
    {
        if (description.TablesFolder is not { } folder)
            return;

        // The content's root is the folder above the resources. Problems are collected during the
        // compilation and thrown after it, before anything is packed.
        var content = new AuthoredContent(Path.Combine(description.ResourcesRoot, ".."));
        AuthoredTrees.CompileInto(tables, content, content.Problems, folder);
        content.ThrowProblems();
    }

    private static void Optimize(RawNode node, ReferencesPackageDescription description, OptimizeOptions? opts)
    {
        if (opts == null || description.Optimization == null)
            return;

        // The options know their package only during this call; the finally clears it even after
        // an exception, so the next package doesn't find a stale one.
        opts.Package = description;
        try
        {
            OptimizeReferences(node, opts);
        }
        finally
        {
            opts.Package = null;
        }
    }
}
