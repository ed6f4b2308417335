using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>Presets of workers, of which the player's story level picks one.</summary>
public sealed class WorkerPetPresetsDescription(string id, List<RawNode> nodes) : Description(id)
{
    private readonly List<WorkerPetPresetDescription> _presets = nodes.ConvertAll(node => new WorkerPetPresetDescription(node));

    public WorkerPetPresetDescription? GetPresetForLevel(int bpLevel) =>
        _presets.Find(preset => preset.RequiredBpLevelMin <= bpLevel && bpLevel <= preset.RequiredBpLevelMax);
}
