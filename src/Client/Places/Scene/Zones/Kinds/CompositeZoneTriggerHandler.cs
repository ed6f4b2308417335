/*
 * Builds one handler for each described part and passes owner, contacts and resets on to all of
 * them in the description's order. ProcessContact checks only the composite's own
 * BehaviourRelation before the parts are called.
 */
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Does what several zones do.</summary>
[TypeKey<ZoneTriggerHandler>("composite")]
public sealed class CompositeZoneTriggerHandler(BattleController battle, CompositeZoneTriggerDescription zone)
    : ZoneTriggerHandler(battle, zone)
{
    /// <summary>
    /// Create picks the class by the part's type, so a part may itself be a composite.
    /// </summary>
    private readonly List<ZoneTriggerHandler> _handlers = [.. zone.Handlers.Select(part => Create(battle, part))];

    public IReadOnlyList<ZoneTriggerHandler> Handlers => _handlers;

    public override void SetOwner(CharacterModel owner) => _handlers.ForEach(handler => handler.SetOwner(owner));

    /// <summary>
    /// All parts deal with the model before any deals with the view.
    /// </summary>
    public override void Process(CharacterModel target, bool enter) => _handlers.ForEach(handler => handler.Process(target, enter));

    public override void Process(GameCharacterController target, bool enter, TriggerEventManager? trigger) =>
        _handlers.ForEach(handler => handler.Process(target, enter, trigger));

    public override void Reset() => _handlers.ForEach(static handler => handler.Reset());
}
