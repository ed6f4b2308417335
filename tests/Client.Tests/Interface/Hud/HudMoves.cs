using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

/// <summary>What the tests of the HUD share.</summary>
internal static class HudMoves
{
    public const string Tripod = "mur_avatar_machine_tripod";
    public const string Lizard = "mur_avatar_murvel_01_lizard_1";
    public const string Crawler = "mur_avatar_machine_crawler";

    /// <summary>What crawlers leave stays on them, and has to be searched for.</summary>
    public const string SearchedCrawlers = $$"""{ "avatars": { "{{Crawler}}": { "drop": { "resource_object_id": "$remove" } } } }""";

    /// <summary>A creature near the player that stands still and can be hit.</summary>
    public static GameCharacterController SpawnStill(this PlaySession play, string avatarId, Vector3 offset, int level = 1)
    {
        var creature = play.Spawn(avatarId, offset, level);
        creature.BehaviorTrees?.RemoveIntegration();
        creature.Command.Stop(); // It may have set out in its first frame.
        creature.Model.Movement.Reset();
        play.Frames(3);
        return creature;
    }

    public static void Hurt(this CharacterModel character, int damage, CharacterModel? attacker = null, bool critical = false) =>
        character.Hit(new HitParams { Damage = damage, Attacker = attacker, IsCritical = critical });

    public static PlaySession UntilMortal(this PlaySession play) => play.Until(() => !play.Character.Immortal.IsImmortal);

    public static StatusEffect Suffer(this CharacterModel character, string typeId, double seconds) =>
        character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = character.References.StatusEffectTypes[typeId],
            Duration = seconds,
            Modifier = 0.5f,
        });

    public static IEnumerable<string> TextsIn(this PlaySession play, Component part) =>
        part.Owner.Down<Text>().Where(text => text.Owner.ActiveInTree).Select(text => text.Value);
}
