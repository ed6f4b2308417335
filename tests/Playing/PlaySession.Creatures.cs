using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Playing;

/// <content>Setting the stage for a fight.</content>
public sealed partial class PlaySession
{
    /// <summary>Puts the player on free ground at home, without the shield of arriving, and removes the creatures that live there.</summary>
    public PlaySession InTheOpen()
    {
        // A building beside the place blocks its ground a moment later, and the player steps aside.
        PutAt(new Vector3(10, 0, -16)).Pass(0.5);
        Character.StatusEffects.ClearNonPersistentStatusEffects();
        Character.Immortal.SetImmortalAfterTeleportation(false);
        foreach (var view in Battle.Characters.Values.Where(view => view.Model is { IsPlayer: false, IsPet: false }).ToList())
            Battle.Location.RemoveLocationObject(view.Model);
        return Frames();
    }

    /// <summary>Starts an attack on the home, and gives the attackers.</summary>
    public List<CharacterModel> Invade()
    {
        Game.Scope.Enter();
        Player.Invasion.TutorialSetMaxFury();
        Player.Invasion.TrySkipPreparationAndStartAttack();
        return Player.Invasion.IsUnderAttack
            ? [.. Battle.Location.Characters.GetValues().Where(character => character is { InvasionAttacker: true, IsDead: false })]
            : throw new PlayException("No invasion can start here.");
    }
}
