using Murvel.Client.Characters;
using Murvel.Shared.Authoring;
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Unpacks packages off the main thread.</summary>
public static class PackageReader
{
    /// <summary>Calls back on the main thread: with the package's tree, or with nothing if it can't be used.</summary>
    public static void UnpackReferencesAsync(GameManager manager, byte[] bytes, string resourceName, Action<RawNode?> onComplete) =>
        TaskUtils.Run(manager.Settings.Development, () =>
        {
            var tree = Unpack(manager, bytes, resourceName);
            manager.DispatchToMainThread(() => onComplete(tree));
        });

    /// <summary>As its authors have written it by now.</summary>
    private static RawNode ReadWritten(string resourceName)
    {
        var tree = ReferencesRepository.LoadPackageFromLocal(resourceName);
        if (tree.ContainsKey(AuthoredContent.TreesTable))
        {
            var content = new AuthoredContent(ReferencesRepository.AssetsRootPath);
            AuthoredTrees.CompileInto(tree, content, content.Problems);
            content.ThrowProblems();
        }

        return tree;
    }

    private static RawNode? Unpack(GameManager manager, byte[] bytes, string resourceName)
    {
        try
        {
            if (manager.Settings.Development.LocalPackages)
                return ReadWritten(resourceName);
            ReferencesRepository.ValidateBytesArchiveFromExternalSource(bytes, resourceName);
            return ReferencesRepository.UnpackFromBytes([.. bytes]); // Unpacking changes them; a reload unpacks them again.
        }
        catch (Exception e)
        {
            manager.Stage.Log.Exception(new ReferencesLoadException(e.Message, e));
            return null;
        }
    }
}
