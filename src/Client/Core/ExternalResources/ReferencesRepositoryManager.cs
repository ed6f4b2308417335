using Murvel.Model.Core;
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Unpacks the design data, from which its tables are built.</summary>
public sealed class ReferencesRepositoryManager
{
    private readonly GameManager _manager;
    private readonly ExternalResource _referencesExternalResource;
    private readonly AsyncValue<BinaryData> _getReferencesBytes;

    public ReferencesRepositoryManager(GameManager manager, ExternalResource references)
    {
        (_manager, _referencesExternalResource) = (manager, references);
        _getReferencesBytes = references.ResetResourceDataResolver();
        Repositories = new("unpack_repositories", Unpack, null, _getReferencesBytes);
    }

    /// <summary>The step with the design data, of which only <see cref="References.AbVariations"/> may be read yet.</summary>
    public AsyncValue<References> Repositories { get; }

    /// <summary>Unpacks the same package again when it is next asked for: the data was given away.</summary>
    public void ReloadReferences() => Repositories.Reset();

    public void FreeSpaceOfReferences() => Repositories.Value = null;

    /// <summary>The same data once more, to build other tables from it than the server has. Not for the main thread.</summary>
    public References ReadAnew()
    {
        // Unpacking changes the bytes; a reload unpacks them again.
        var tree = ReferencesRepository.UnpackFromBytes([.. _getReferencesBytes.Value!.Data]);
        return Read(tree);
    }

    private static References Read(RawNode tree)
    {
        var references = new References();
        references.InitRepositoryData(tree);
        return references;
    }

    private void Unpack(AsyncValue<References> step)
    {
        if (_getReferencesBytes.Value is not { } package)
        {
            // Without design data there is no game. The player is told, and the step stays open.
            _manager.Stage.Log.Exception(new InvalidOperationException("There is no copy of the design data that can be read."));
            return;
        }

        if (_manager.Settings.ServersDesign is { } shared)
        {
            TakeServers(shared, step);
            return;
        }

        PackageReader.UnpackReferencesAsync(_manager, package.Data, _referencesExternalResource.Description.Id, tree =>
        {
            if (tree is not null)
            {
                step.Finish(Read(tree));
                return;
            }

            _referencesExternalResource.ResetResourceDataResolver();
            step.Reset();
        });
    }

    /// <summary>The server beside the game reads the same package.</summary>
    private void TakeServers(Task<References> design, AsyncValue<References> step) => TaskUtils.Run(_manager.Settings.Development, () =>
    {
        try
        {
            var references = design.GetAwaiter().GetResult();
            _manager.DispatchToMainThread(() => step.Finish(references));
        }
        catch (Exception e)
        {
            _manager.Stage.Log.Exception(e);
        }
    });
}
