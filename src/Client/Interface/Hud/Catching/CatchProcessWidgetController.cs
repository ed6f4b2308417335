using System.Collections;
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// The ring over a creature that is being caught, and the chance, which rises and falls with it. It runs on its own clock, and often
/// ends a moment after the catch.
/// </summary>
public sealed class CatchProcessWidgetController : BattleHudPart
{
    /// <summary>Seconds in which the ring moves to a step's value.</summary>
    private const float SmoothTime = 0.5f;

    [Authored] private CanvasGroup _canvasGroup;
    [Authored] private SceneObject _root;
    [Authored] private Animator _animator;
    [Authored] private Text _chanceText;
    [Authored] private Image _progressBar;
    [Authored] private Color _lowColor;
    [Authored] private Color _highColor;

    /// <summary>Metres above the creature's feet.</summary>
    [Authored] private float _height = 3;

    private CharacterModel? _target;
    private Routine? _coroutine;

    private CatchSystem Catching => Player.Pets.CatchSystem;

    /// <summary>A catch goes on behind a hidden HUD, and is seen again with it.</summary>
    public void SetVisible(bool isVisible) => _canvasGroup.Alpha = isVisible ? 1 : 0;

    protected override void OnInit()
    {
        _root.SetActive(false);
        Listen(Catching, nameof(CatchSystem.OnCatchStart), StartCatchProcess);
        Listen(Catching, nameof(CatchSystem.OnCatchCancel), StopCatchProcess);
    }

    protected override void OnDisable() => StopCatchProcess();

    protected override void OnLateUpdate()
    {
        if (_target is null)
            return;
        _root.Transform.Position = BattleUi.Container.MainCamera.WorldToScreen(_target.Position + Vector3.UnitY * _height) with { Z = 0 };
    }

    private void StartCatchProcess(CatchContext context, CatchChance chance)
    {
        StopCatchProcess();
        _target = context.Target;
        _root.SetActive(true);
        _coroutine = Run(Display(chance));
    }

    private void StopCatchProcess()
    {
        _coroutine?.Stop();
        _target = null;
        _root.SetActive(false);
    }

    private IEnumerator Display(CatchChance chance)
    {
        var (rules, sound) = (Catching.Description, Manager.SoundManager);
        SetProgress(0);
        _animator.SetTrigger(chance.IsErrorResult ? "Error" : "Active");
        if (chance.IsErrorResult)
        {
            foreach (var share in Over((chance.Instruction?.Duration ?? rules.CatchErrorDuration) - SmoothTime))
            {
                _progressBar.FillAmount = 1 - share;
                yield return null;
            }
        }

        foreach (var value in chance.Instruction?.ChanceByStep ?? [])
        {
            var start = _progressBar.FillAmount;
            if (rules.Sounds is { } sounds)
                sound.PlaySound(value > start ? sounds.VolumeUpCatchChance : sounds.VolumeDownCatchChance);
            for (var time = 0f; time < rules.CatchStepDuration; time += Stage.Time.Delta)
            {
                SetProgress(float.Lerp(start, value, Math.Min(time / SmoothTime, 1)), isWhole: value == 0);
                yield return null;
            }
        }

        PlayOutcome(chance.Result == CatchResult.Success);
        _target = null;
        _root.SetActive(false);
    }

    /// <summary>From 0 to 1, a value for each frame.</summary>
    private IEnumerable<float> Over(float seconds)
    {
        for (var time = Stage.Time.Delta; time < seconds; time += Stage.Time.Delta)
            yield return time / seconds;
        yield return 1;
    }

    /// <param name="value">From 0 to 1.</param>
    /// <param name="isWhole">On the way to 0, a chance below 1% isn't told in tenths.</param>
    private void SetProgress(float value, bool isWhole = false)
    {
        (_progressBar.FillAmount, _progressBar.Color) = (value, Color.Lerp(_lowColor, _highColor, value));
        _chanceText.Value = CatchSystem.FormatCatchChance(isWhole ? MathF.Floor(value * 100) / 100 : value);
    }

    private void PlayOutcome(bool isCaught)
    {
        if (!isCaught && Catching.Description.Sounds is { } sounds)
            Manager.SoundManager.PlaySound(sounds.PetCatchFailed);
        if (isCaught && References.BuiltinStatusEffectTypes.DespawnCatchingBall.Sounds is { Count: > 0 } cheers)
            Manager.SoundManager.PlaySound(cheers[Stage.Random.Next(cheers.Count)]);
    }
}
