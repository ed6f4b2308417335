using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>A chest or another object to loot.</summary>
[TypeKey<GenNodeComponentDescrView>("loot")]
public sealed class LootGenItemDescrView : GenItemDescrView
{
    [DescrKey("behaviour_id")]
    public string BehaviourId { get; set; } = "";
}
