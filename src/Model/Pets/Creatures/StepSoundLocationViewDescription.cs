using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>How one kind of feet sounds on each kind of surface.</summary>
public sealed class StepSoundLocationViewDescription(string id, RawNode node, References references) : Description(id)
{
    public Dictionary<string, StepSoundView> StepSounds { get; } =
        node.Keys.ToDictionary(surface => surface, surface => new StepSoundView(node.GetNode(surface), references));
}
