/*
 * Helpers by which tests place a passive creature, hurt it, put an effect on it, bring the camera
 * near and ask what it holds. Strike and Afflict go straight to the model, without a swing or a
 * command. Held reads what is rendered instead: it gives null when nothing shows and throws when
 * more than one renderer does.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Characters;

/// <summary>Shorthands for tests of characters' bodies.</summary>
internal static class Bodies
{
    public const string Sword = "mur_weapon_melee_sword_3_common";

    /// <summary>A creature that does nothing by itself.</summary>
    public static GameCharacterController Dummy(this PlaySession play, string partOfId = "lynx_1", float x = 2.5f, float z = 0)
    {
        // Takes the first id that contains the text, case included, and throws if there is none.
        var body =
            play.Spawn(play.References.Avatars.Keys.First(id => id.Contains(partOfId, StringComparison.Ordinal)), new Vector3(x, 0, z));
        body.BehaviorTrees?.RemoveIntegration();
        return body;
    }

    /// <summary>
    /// The hit carries the attacker's position and current weapon, so it counts as that attacker's
    /// blow from where it stands.
    /// </summary>
    public static void Strike(this GameCharacterController victim, GameCharacterController attacker, int damage) =>
        victim.Model.Hit(new HitParams
        {
            Damage = damage,
            Attacker = attacker.Model,
            SourcePosition = attacker.Model.Position,
            WeaponDescription = attacker.Model.Weapon.Description,
            FirstHit = true,
        });

    /// <summary>
    /// Returns the effect so that a test can remove it before its duration is over.
    /// </summary>
    public static StatusEffect Afflict(this GameCharacterController body, string type, double seconds, CharacterModel? attacker = null) =>
        body.Model.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = body.References.StatusEffectTypes[type],
            Character = body.Model,
            Attacker = attacker,
            Duration = seconds,
            TickPeriod = 1,
            Amount = 1,
            Modifier = 0.5f,
        });

    /// <summary>Brings the camera near, for pictures.</summary>
    public static PlaySession Close(this PlaySession play, float distance = 10)
    {
        play.Battle.CameraSystemController.LockCameraDistance(play.Battle, distance);
        return play;
    }

    /// <summary>The name of what shows in its hand.</summary>
    public static string? Held(this GameCharacterController body) =>
        body.Animation.EquipmentHolder?.EquipmentBone.Owner.Down<MeshRenderer>().Where(shown => shown.IsRunning)
            .Select(shown => shown.Owner.Up<EquipmentController>()?.Owner.Name).SingleOrDefault();
}
