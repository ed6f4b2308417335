/*
 * Works out whether a creature is hidden and stores the answer in its MobStealth state. Changes of
 * hide zone, aggression, position or relation, and death, each run the same full check, so no
 * handler relies on an earlier result.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Hides creatures that stand in a bush. One that stands still stays hidden when the player comes near.</summary>
public sealed class MobStealthStateChecker
{
    /// <summary>Metres within which the player sees whoever hides.</summary>
    private const float DiscoveryDistance = 3;

    private readonly GameCharacterController _character;
    private readonly Subscriptions _subscriptions = new();

    public MobStealthStateChecker(GameCharacterController character)
    {
        _character = character;
        _subscriptions.Add(character.Visibility, nameof(CharacterVisibility.OnHideZoneChanged), UpdateMobStealth);
        _subscriptions.Add(Model.States.Agro, nameof(State.Changed), (State _) => UpdateMobStealth());
        // This is the creature's own position. The player's steps start no check, which is why a
        // creature that stands still stays hidden.
        _subscriptions.Add(Model, nameof(Model.OnChangePosition), (Vector3 _, Vector3 _, bool _) => UpdateMobStealth());
        _subscriptions.Add(Model, nameof(Model.OnChangeBehaviourRelation), UpdateMobStealth);
        _subscriptions.Add(Model, nameof(Model.OnDeath), UpdateMobStealth);
    }

    private CharacterModel Model => _character.Model;

    public void Dispose() => _subscriptions.End();

    private void UpdateMobStealth() => Model.States.MobStealth.Set(CheckHideEnabled());

    private bool CheckHideEnabled() => _character.Visibility.IsInHideZone && !Model.IsDead && !Model.States.Agro.Activated
        && Model is { IsPlayer: false, IsPet: false } && !PlayerDependentRestriction();

    private bool PlayerDependentRestriction()
    {
        // The limit itself counts as near: at 3 metres the creature shows, at 3.1 it may hide. A
        // friendly one shows at any distance.
        var player = _character.World.Player.Character;
        return Vector3.Distance(Model.Position, player.Position) <= DiscoveryDistance
            || Model.GetRelationTo(player).Attitude == Attitude.Friendly;
    }
}
