/*
 * Plays fights and jobs in a running session and checks that what a character shows agrees with
 * what its model does: the swing with the damage, the sound with the blow, the pose with the
 * current action. Most tests build a Yard, start an action through Command or Model, then step the
 * session with Pass or Until and look at the result. Handlers on OnHit are attached before that
 * stepping, or a hit during it would be missed. AssertBlowMeetsDamage waits for one hit and reads
 * the animator at that moment, so it can be called again and again during one attack.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Audio;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

public class ActionViewTests
{
    [Theory]
    [InlineData("mur_weapon_melee_sword_1_common", "ActionAttackMeleeOneHand")]
    [InlineData("mur_weapon_melee_spear_1_common", "ActionAttackMeleeSpear")]
    [InlineData("mur_weapon_range_rifle_1_common", "ActionAttackRangeRifle")]
    public void TheBlowLandsWhenTheDamageDoes(string weapon, string trigger)
    {
        using var yard = new Yard(test => test.Wear(weapon));
        var (hero, foe) = (yard.Hero, yard.Spawn("mur_avatar_boss_1", new Vector3(5, 0, 0), level: 20));
        hero.Command.Attack(foe, oneHit: false, checkWalls: true, isPlayer: true, this);

        // With oneHit false the attack goes on by itself, so each round picks up the next hit of
        // the same command.
        for (var blow = 0; blow < 3; blow++)
        {
            AssertBlowMeetsDamage(yard, hero, foe, trigger);
            Assert.True(hero.Animation.CurrentWeapon!.WeaponContainer!.WeaponObject.ActiveInTree);
        }
    }

    [Theory]
    [InlineData(Yard.Lizard)]
    [InlineData("mur_avatar_machine_tripod")]
    public void SoDoesACreatures(string avatar)
    {
        using var yard = new Yard();
        var foe = yard.Spawn(avatar, new Vector3(5, 0, 0));
        foe.Command.Attack(yard.Hero, oneHit: true, checkWalls: true, isPlayer: false, this);
        // Both creatures strike with the fists trigger, whatever their bodies look like.
        AssertBlowMeetsDamage(yard, foe, yard.Hero, "ActionAttackMeleeFists");
        yard.Play.Until(() => !foe.Command.IsActive, seconds: 2);
    }

    [Theory]
    [InlineData("mur_weapon_melee_sword_1_common")]
    [InlineData("mur_weapon_melee_spear_1_common")]
    [InlineData("mur_weapon_range_pistol_1_common")]
    [InlineData("mur_weapon_range_rifle_1_common")]
    public void ABlowIsHeardOnce(string weapon)
    {
        using var yard = new Yard(test => test.Wear(weapon));
        var (hero, foe) = (yard.Hero, yard.Spawn("mur_avatar_boss_1", new Vector3(2.5f, 0, 0), level: 20));
        var clips = hero.Model.Weapon.Description.View.HitSounds.ConvertAll(sound => yard.Play.Stage.Assets.Load<AudioClip>(sound.Path));
        // Keyed by source: a clip that plays through many frames counts once, while a second
        // source playing it makes two and fails the test.
        var heard = new HashSet<AudioSource>();
        hero.Command.Attack(foe, oneHit: true, checkWalls: false, isPlayer: true, this);

        yard.Play.Until(() =>
        {
            // Collected inside the condition, since a source heard only between two later checks
            // would be gone by the end.
            heard.UnionWith(yard.Play.All<AudioSource>().Where(source => source.IsPlaying && clips.Contains(source.Clip)));
            return !hero.Command.IsActive;
        });
        Assert.Single(heard);
    }

    [Fact]
    public void ABossAnnouncesItsAttackAndWhoStepsOutIsSpared()
    {
        using var yard = new Yard();
        var boss = yard.Spawn("mur_avatar_boss_1", new Vector3(2.5f, 0, 0));
        var hits = 0;
        yard.Hero.Model.OnHit += _ => hits++;

        boss.Command.Attack(yard.Hero, oneHit: true, checkWalls: false, isPlayer: false, this);
        // The field must appear while the attack is still being prepared, so that the hero has
        // time to leave it.
        yard.Play.Until(() => Fields().Count == 1, seconds: 1);
        Assert.True(Fields()[0].Transform.Position.IsInRange(boss.Model.Position, 0.1f));
        Assert.Equal(3.6f, Fields()[0].Transform.LocalScale.X, 0.01f);
        // The boss was spawned on the positive X side, so this leads away from it.
        yard.Hero.Model.Movement.SetDirection(-Vector3.UnitX, 1);
        yard.Play.Until(() => !boss.Command.IsActive, seconds: 4);

        Assert.Equal(0, hits);
        Assert.Empty(Fields());

        // Looks anew at each call and skips controllers that exist but aren't inited, so an empty
        // list means that no field is in use.
        List<CircleAreaFieldController> Fields() => yard.Play.All<CircleAreaFieldController>().FindAll(field => field.IsInited);
    }

    [Fact]
    public void AQueuedActionOfTheSameKindIsShownToItsOwnEnd()
    {
        using var yard = new Yard();
        var (hero, work) = (yard.Hero, yard.Play.References.AnimationViews["manual_construction"]);
        hero.Model.ActionProgressAction(0.3f, work);
        hero.Model.ActionProgressAction(1, work);
        // The queue is work until 0.3 s, the same work until 1.3 s, then a pause until 2.3 s. The
        // checks fall at 1 s, within the second work, and at 1.8 s, within the pause.
        hero.Model.DelayAction(1);

        yard.Play.Pass(1);
        // Both works share one view description, so the end of the first must not close what is
        // shown for the second.
        Assert.True(hero.ActionViews.Current is { IsPlaying: true, IsCompleted: false });
        Assert.True(hero.ActiveSkeleton.Animator.IsIn(work.AnimationTrigger));

        // A pause has no view, and doesn't bring the last one back.
        yard.Play.Pass(0.8);
        Assert.Null(hero.ActionViews.Current);
        Assert.False(hero.ActiveSkeleton.Animator.IsIn(work.AnimationTrigger));
    }

    [Fact]
    public void AHitEndsWorkAndAllThatWasQueued()
    {
        using var yard = new Yard();
        var model = yard.Hero.Model;
        var work = model.ActionProgressAction(5, yard.Play.References.AnimationViews["manual_construction"]);
        model.DelayAction(1);
        yard.Play.Pass(0.3);

        // Comes 0.3 s into work of 5 s, so the work can't have ended by itself.
        model.Hit(new HitParams { Damage = 1 });

        Assert.True(model.Actions.IsEmpty);
        Assert.False(work.IsSuccess);
    }

    [Fact]
    public void TheAxeShowsWhileATreeIsFelledAndTheSwingEndsWithIt()
    {
        using var play = PlaySession.AtHome(test => test.Give("mur_tools_axe_1"));
        var hero = play.Battle.PlayerCharacter;
        // GetTool may give null, and then the comparison with true makes the resource no match.
        var tree = play.Nearest<LocationResourceController>(
            resource => resource.ResourceModel.GetTool(hero.Model)?.Description.PrefabCommonId.Contains("axe") == true);
        play.StandAt(tree);

        hero.Command.Harvest(tree, oneHit: false, isPlayer: true, this);
        play.Until(() => hero.Animation.CurrentActiveEquipment == ActiveEquipment.Tool, seconds: 3).Pass(0.4).Picture("chop");
        var model = tree.ResourceModel;
        play.Until(() =>
        {
            // Stands inside the condition so that the tool is checked all through the felling, not
            // just at its end.
            Assert.Equal(ActiveEquipment.Tool, hero.Animation.CurrentActiveEquipment);
            return model.Amount == 0;
        });

        // Leaves time for the last swing to run out. The command was given without oneHit, so it
        // is the empty tree that must end it.
        play.Pass(1.2);
        Assert.False(hero.Command.IsActive);
        Assert.False(hero.ActiveSkeleton.Animator.IsIn("ActionGatherHatchet"));
    }

    [Fact]
    public void EveryActionThatIsShownHasAView()
    {
        using var yard = new Yard();
        string[] types =
        [
            "gathering", "simple_attack", "radius_attack", "cone_attack", "double_cone_attack", "ricochet_attack", "line_attack",
            "laser_attack",
            "bow_attack", "scenario_attack", "catch_ball_throw", "unlock_loot", "siege", "dynamite", "emotion", "quick_loot",
            "quick_craft_gather",
            "upgrade_building", "manual_construction", "manual_craft", "sleep", "eat", "steal_stack", "action_progress",
        ];
        Assert.All(types, type => Assert.NotNull(FactoryManager.Build<IActionView>(type, yard.Hero)));
    }

    /// <summary>Waits for the next hit, at which the clip must be within a frame and a half of its mark.</summary>
    private static void AssertBlowMeetsDamage(Yard yard, GameCharacterController attacker, GameCharacterController victim, string trigger)
    {
        // Each call captures its own flag, so handlers left on the victim by earlier calls can't
        // end this wait.
        var isHit = false;
        victim.Model.OnHit += _ => isHit = true;
        yard.Play.Until(() => isHit, seconds: 6);

        // Read before any further step, while the attack that hit is still at the head of the
        // queue. The cast throws if another kind of action is there.
        var (animator, attack) = (attacker.ActiveSkeleton.Animator, (WeaponAttackAction)attacker.Model.Actions.Peek());
        Assert.True(animator.IsIn(trigger));
        // HitState picks the clip among those of the trigger. A clip without the mark throws here.
        var mark = animator.Graph!.Find(trigger)!.Clips[attack.HitState].FractionAt("_dev__hit_time")!.Value;
        // The ratio is 1 exactly at the mark. With a mark of 0.4, a time of 0.42 and a period of
        // 0.5 s, it is 1.05, so the clip is 0.025 s late.
        var secondsOff = (animator.State.NormalizedTime / mark - 1) * attack.AttackDamagePeriod;
        // In frames, negative when the clip hasn't reached its mark: up to 1.5 early or 2.5 late
        // passes.
        Assert.InRange(secondsOff / PlaySession.FrameTime, -1.5f, 2.5f);
    }
}
