using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Tells a behaviour tree who comes and goes.</summary>
[TypeKey<ZoneTriggerHandler>("behavior_designer")]
public sealed class BehaviorDesignerZoneTriggerHandler(BattleController battle, ZoneTriggerDescription zone)
    : ZoneTriggerHandler(battle, zone)
{
    /// <summary>With whether the character has entered.</summary>
    public event Action<CharacterModel, bool>? OnZoneTriggered;

    public override void Process(CharacterModel target, bool enter) => OnZoneTriggered?.Invoke(target, enter);
}
