/*
 * Plays the scenes that happen on the spot: watching something, using a thing or a person, and
 * fighting waves at an altar. Waiting goes through Await, which also deals with talk, death and
 * modal windows, and reaching a target goes through Approach, so the use key is pressed only once
 * it would act on that target. FightWaves starts the challenge at the altar, lets WinWave run one
 * wave at a time with StrikeNearest as its work between frames, and then returns to the altar to
 * stop.
 */
using System.Numerics;
using Murvel.Client.Challenges;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Playing.Story;

/// <content>The arena and cutscenes.</content>
public sealed partial class ScreenStoryPlayer
{
    private CanyonChallengeModel Challenge => Player.CanyonChallengeModel;

    /// <summary>What is to be seen may begin by itself, or with a thing that has the step's name.</summary>
    protected override void Watch(string stepId)
    {
        // The name is what follows the last "_subject_": "quest_subject_bell" gives "bell", so
        // "fixture_bell" is looked for first and "pot_bell" after it.
        var name = stepId[(stepId.LastIndexOf("_subject_", StringComparison.Ordinal) + "_subject_".Length)..];
        if (Array.Find(["fixture_" + name, "pot_" + name], id => ThingsCalled(id).Any()) is { } thing)
            Operate(thing);
        // A quest without this subject counts as done, because null isn't an incomplete subject.
        // The result is ignored, so after 120 seconds the method returns all the same, and the
        // keys that FollowGuide may have left held are let go.
        Await(() => World.QuestSystem.GetActiveQuests().All(quest => quest.GetSubject(stepId) is not { IsComplete: false }), 120, FollowGuide);
        _play.Steer(Vector3.Zero);
    }

    /// <summary>Whoever leads somewhere waits for those who don't keep up. Otherwise the line on the ground leads.</summary>
    private void FollowGuide()
    {
        if (Location.Characters.GetValues().FirstOrDefault(static one => one.AvatarId == "mur_npc_courier") is { } guide)
            _play.Steer(Hero.Position.IsInRangeXZ(guide.Position, 4) ? Vector3.Zero : _play.WayTo(guide.Position)).Frames(5);
        else if (_play.BattleUi.TutorialUi.Compass is { IsShown: true, Way: var way })
            _play.Steer(Hero.Position.IsInRangeXZ(way[0], 1) ? Vector3.Zero : _play.WayTo(way[0])).Frames(5);
    }

    /// <summary>Uses a thing in the scene, such as a telescope, or calls on somebody.</summary>
    protected override void Operate(string useTargetId)
    {
        if (Location.Characters.GetValues().FirstOrDefault(one => one.AvatarId == useTargetId) is { } person)
        {
            TalkTo(person);
            CloseWindows();
            return;
        }

        var thing = ThingsCalled(useTargetId).MinBy(one => Vector3.Distance(one.GetOrigin().Position, Hero.Position)) ?? throw Stuck($"There is no {useTargetId}");
        Approach(() => thing, thing.GetOrigin().Position);
        _play.Press(Key.E);
        Wait(4);
    }

    /// <summary>
    /// The range is unlimited, so the hero's position rules nothing out. The grid is asked anew at
    /// each call.
    /// </summary>
    private IEnumerable<IUseTargetController> ThingsCalled(string useTargetId)
    {
        List<IUseTargetController> things = [];
        _play.Battle.LocationGrid.QueryUseTargets(Hero.Position, float.MaxValue, things);
        return things.Where(one => one.UseTargetId == useTargetId);
    }

    /// <summary>
    /// At least one wave is fought, since WinWave comes before the comparison. The number is read
    /// before the altar is stopped, and a canceled wave ends the loop early.
    /// </summary>
    protected override int FightWaves(int waves)
    {
        SendCompanion(isOut: true);
        UseAltar("start");
        while (WinWave() && Challenge.WaveNumber < waves)
            _play.Pass(2).Click("nextWaveButton");
        var reached = Challenge.WaveNumber;
        Wait(5);
        UseAltar("stop");
        ConfirmIfAsked();
        _play.UntilDone(() => !Challenge.IsChallengeActive(Player.Vips.Global.IsActive)).Pass(1);
        CloseWindows();
        return reached;
    }

    private void UseAltar(string button)
    {
        var altar = _play.All<CanyonChallengeAltarController>().Single();
        Approach(() => altar, altar.Transform.Position);
        _play.Press(Key.E).Window<CanyonChallengeDialog>();
        _play.Click(button);
    }

    private bool WinWave()
    {
        // Without this wait, "not active" would hold before the wave has begun, and it would count
        // as won.
        _play.UntilDone(() => Challenge.IsWaveActive);
        _isFighting = true;
        try
        {
            return Await(() => !Challenge.IsWaveActive, 300, StrikeNearest) ? !Challenge.IsCanceled : throw Stuck("A wave never ends");
        }
        finally
        {
            // Runs also when Await throws, for instance because the hero has died, so neither the
            // flag nor a held key outlives the wave.
            _isFighting = false;
            LetGo();
        }
    }

    private void StrikeNearest()
    {
        var enemies = Location.Characters.GetValues()
            .Where(one => one is { IsDead: false, IsPet: false, IsPlayer: false } && _play.Battle.CheckCharacterIsActiveInBattle(one));
        if (enemies.MinBy(enemy => Vector3.Distance(enemy.Position, Hero.Position)) is { } nearest)
            Strike(nearest);
        else
            LetGo();
    }
}
