using Murvel.Model.PatchNotes;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The design data as records. All models read it only here.</summary>
public sealed class References
{
    private RawNode? _repositories;

    public PlayerDescription Player { get; private set; } = null!;

    public IReadOnlyList<FinePatchNoteDescription> PatchNotes { get; private set; } = [];

    /// <summary>Takes over the tree of the design data's package.</summary>
    public void InitRepositoryData(RawNode repositoryData) => _repositories = repositoryData;

    /// <summary>Builds all records; may run off the main thread.</summary>
    public void InitReferencesFromRepository()
    {
        var repositories = _repositories ?? throw new InvalidOperationException("There is no design data.");
        Player = new PlayerDescription(repositories.GetNode("player"));
        PatchNotes = [.. repositories.TryGetNode("fine_patch_notes").GetNodes().Select(node => new FinePatchNoteDescription(node))];
        _repositories = null;
    }
}
