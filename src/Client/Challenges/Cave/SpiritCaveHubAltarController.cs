/*
 * Shows the state of the cave's runs at the altar in the hub. Init subscribes to the run's events
 * and to the scene's OnInited, which starts two routines: one refreshes the countdown each second,
 * the other shows the last run's result once. The run's events swap the two effects and refresh
 * the countdown at once through ShowState.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>Starts a run, and counts down to the next.</summary>
public sealed class SpiritCaveHubAltarController : InteractibleObjectController
{
    /// <summary>Metres.</summary>
    private const float IconHeight = 2;

    /// <summary>Shows from the start of a run to its end.</summary>
    [Authored] private SceneObject _startEffect;

    /// <summary>Shows after a run, however it ended, until the next.</summary>
    [Authored] private SceneObject _finishEffect;

    [Authored] private string _useSound = "";

    private BuildingIconController? _timer;

    public override string ControllerTag => "spirit_cave_hub_altar";

    private SpiritCaveModel Model => BattleController.Player.SpiritCaveModel;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        _timer = BuildingIconController.Take(battleController, BuildingIconController.WithTimer, Transform, IconHeight);
        Listen(Model, nameof(Model.OnStart), OnRunStart);
        Listen(Model, nameof(Model.OnFinish), OnRunEnd);
        Listen(Model, nameof(Model.OnCancel), OnRunEnd);
        Listen(battleController, nameof(battleController.OnInited), OnBattleControllerInited);
    }

    public override void Dispose()
    {
        // The routines stop first, since KeepUpToDate never ends by itself and would go on using a
        // timer that has been disposed of.
        StopAll();
        _timer?.Dispose();
        base.Dispose();
    }

    public override bool CheckUse() => !Model.IsActive;

    private void OnBattleControllerInited()
    {
        Run(KeepUpToDate());
        Run(ShowLastScore());
    }

    private IEnumerator ShowLastScore()
    {
        // Waits out a missing BattleController as well as one that isn't playing yet, and the
        // location screen too.
        while (GameManager.BattleController is not { IsPlaying: true } || GameManager.LocationScreen.IsShow)
            yield return null;
        yield return Wait.Seconds(0.5f);

        var cave = GameManager.LadderManager.SpiritCaveLadderManager;
        cave.LastLadderChallengeFinishModel?.Show(GameManager);
        // Cleared so that the next visit to the hub doesn't show the same result again.
        cave.LastLadderChallengeFinishModel = null;
    }

    private void OnRunStart()
    {
        GameManager.SoundManager.PlaySound(_useSound, Transform, is3D: true);
        _startEffect.SetActive(true);
        _finishEffect.SetActive(false);
        ShowState();
    }

    private void OnRunEnd()
    {
        _startEffect.SetActive(false);
        _finishEffect.SetActive(true);
        ShowState();
    }

    private IEnumerator KeepUpToDate()
    {
        while (true)
        {
            ShowState();
            yield return Wait.Seconds(1);
        }
    }

    private void ShowState()
    {
        var cooldown = Model.GetCooldown();
        // Anything under 1 counts as no cooldown: at 0 the timer is hidden and its old text left
        // alone, at 75 it is shown with new text.
        _timer?.SetVisible(cooldown >= 1);
        if (cooldown >= 1)
            _timer?.SetText(TextHelper.ParsTime(cooldown, isShort: false));
    }
}
