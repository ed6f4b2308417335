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

    /// <summary>The step with the design data as a tree.</summary>
    public AsyncValue<RawNode> Repositories { get; }

    /// <summary>Unpacks the same package again when it is next asked for: the tree was given away.</summary>
    public void ReloadReferences() => Repositories.Reset();

    public void FreeSpaceOfReferences() => Repositories.Value = null;

    private void Unpack(AsyncValue<RawNode> step)
    {
        if (_getReferencesBytes.Value is not { } package)
        {
            // Without design data there is no game. The player is told, and the step stays open.
            _manager.Stage.Log.Exception(new InvalidOperationException("There is no copy of the design data that can be read."));
            return;
        }

        PackageReader.UnpackReferencesAsync(_manager, package.Data, _referencesExternalResource.Description.Id, tree =>
        {
            if (tree is not null)
            {
                step.Finish(tree);
                return;
            }

            _referencesExternalResource.ResetResourceDataResolver();
            step.Reset();
        });
    }
}
