using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The cutscenes that an object of a location can play. The id is that of the object's view.</summary>
public sealed class CutsceneObjectDescription(string id, RawNode node) : Description(id)
{
    /// <summary>Null when the object plays only its default asset.</summary>
    public Descriptions<CutsceneDescription>? Cutscenes { get; } = node.ContainsKey("cutscenes")
        ? node.GetNode("cutscenes").ToDescriptions((key, cutscene) => new CutsceneDescription(key, cutscene))
        : null;
}
