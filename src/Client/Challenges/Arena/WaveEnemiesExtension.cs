using Murvel.Client.Places;
using Murvel.Model.Characters;

namespace Murvel.Client.Challenges;

/// <summary>What the arena and the spirit cave both ask about the creatures of their waves.</summary>
public static class WaveEnemiesExtension
{
    /// <summary>All in the location that would attack the player, the dead ones too.</summary>
    public static List<CharacterModel> GetHostiles(this BattleController battle) =>
    [
        .. battle.Location.Characters.GetValues()
            .Where(character => character.GetRelationTo(battle.Player.Character).Attitude == Attitude.Aggressive),
    ];

    /// <summary>Dead and faded, or no longer in the scene.</summary>
    public static bool IsOutOfFight(this BattleController battle, CharacterModel enemy) =>
        !battle.TryGetCharacterController(enemy, out var body) || (enemy.IsDead && !body.DeathEffectController.IsFading);

    /// <summary>A creature that a scripted move has left standing could hold up its wave for ever.</summary>
    public static void FreeIfStuck(this BattleController battle, CharacterModel enemy)
    {
        if (enemy.States.Cinematic.Activated && battle.TryGetCharacterController(enemy, out var body))
            body.Movement.FinishAnyUnmoveMotionMode();
    }
}
