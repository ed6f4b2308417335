using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>What a pet that is bought from the codex is like, by the level of the story pass.</summary>
public sealed class CodexPetPresetsDescription(string id, List<RawNode> nodes) : Description(id)
{
    private readonly List<CodexPetPresetDescription> _presets = nodes.ConvertAll(node => new CodexPetPresetDescription(node));

    public CodexPetPresetDescription? GetPresetForLevel(int bpLevel) =>
        _presets.Find(preset => preset.RequiredBpLevelMin <= bpLevel && bpLevel <= preset.RequiredBpLevelMax);
}
