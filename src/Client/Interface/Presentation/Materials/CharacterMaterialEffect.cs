/*
 * Runs one effect as a state machine: Inactive, FadingIn, Active, FadingOut, Finished. Setup
 * begins a run, Update moves it on by the manager's clock, and Pause, Stop and Renew set the state
 * from which the next Update goes on. What it shows goes through the material controller that it
 * shares with the character's other effects, so just one of them should be updated at a time.
 */
namespace Murvel.Client.Interface;

/// <summary>One effect on a character's stack. It ages even while another covers it.</summary>
public sealed class CharacterMaterialEffect(MaterialEffectsManager effectsManager, CharacterMaterialController materialController)
{
    private const double ShortestFade = 0.01;

    private CharacterMaterialEffectSO? _effect;
    private EffectState _state;
    private double _startTs;
    private double _duration;
    private double? _startFadeInTs;
    private double? _startFadeOutTs;
    private bool _skipFadeIn;

    private enum EffectState { Inactive, FadingIn, Active, FadingOut, Finished }

    public string Id { get; private set; } = "";

    public object? Owner { get; private set; }

    public bool Continuous => _effect is { Continuous: true };

    public bool IsFinished => _state == EffectState.Finished;

    private double Now => effectsManager.Now;

    public void Setup(object owner, string id, double duration)
    {
        (Owner, Id, _effect) = (owner, id, effectsManager.GetEffect(id));
        (_startTs, _duration, _startFadeInTs, _startFadeOutTs, _skipFadeIn) = (Now, duration, null, null, false);
        _state = _effect is null ? EffectState.Finished : EffectState.Inactive;
    }

    public void Pause() => _state = IsFinished ? _state : EffectState.Inactive;

    public void Stop() => _state = IsFinished ? _state : EffectState.FadingOut;

    /// <summary>Starts anew at full strength, unless it has longer to run as it is.</summary>
    public void Renew(double duration)
    {
        // Compares with what is left without the fades. Started at 10 for 5 seconds, at 12 it has
        // 3 left: Renew(2) changes nothing, Renew(4) lets it run until 16.
        if (duration >= _startTs + _duration - Now)
            (_startTs, _duration, _skipFadeIn, _state) = (Now, duration, true, EffectState.Inactive);
    }

    public double GetRemainingTime() => _startTs + _duration + (_effect?.FadeInTime + _effect?.FadeOutTime ?? 0) - Now;

    public void Update()
    {
        // Steps until the state stays the same, so phases without length pass within one call. The
        // null makes sure of a first step.
        for (EffectState? before = null; _effect is not null && before != _state;)
        {
            before = _state;
            _state = Step(_effect, Now);
        }
    }

    private EffectState Step(CharacterMaterialEffectSO effect, double now)
    {
        // Without a duration it counts as complete, which avoids dividing by 0 and sends Active on
        // to FadingOut at once.
        var progress = _duration > 0 ? (now - _startTs) / _duration : 1;
        switch (_state)
        {
            case EffectState.Inactive:
                // Needed after a pause as well, since the effect that covered this one has put its
                // own material in place.
                materialController.ApplyMaterialEffect(effect);
                SetAlpha(effect, 0, 0);
                return EffectState.FadingIn;
            case EffectState.FadingIn:
                // The start survives a pause: a fade of 0.5 seconds begun at 10, covered at 10.2
                // and uncovered at 11 counts as 1 second in, and is over.
                var fadedIn = now - (_startFadeInTs ??= now);
                if (fadedIn >= effect.FadeInTime || _skipFadeIn)
                    return EffectState.Active;
                SetAlpha(effect, fadedIn / Math.Max(ShortestFade, effect.FadeInTime), progress);
                return _state;
            case EffectState.Active:
                SetAlpha(effect, 1, 1);
                return progress >= 1 ? EffectState.FadingOut : _state;
            case EffectState.FadingOut:
                var fadedOut = now - (_startFadeOutTs ??= now);
                if (fadedOut >= effect.FadeOutTime)
                    return EffectState.Finished;
                SetAlpha(effect, 1 - fadedOut / Math.Max(ShortestFade, effect.FadeOutTime), progress);
                return _state;
            default:
                materialController.RemoveMaterialEffect();
                return _state;
        }
    }

    private void SetAlpha(CharacterMaterialEffectSO effect, double alpha, double progress) =>
        materialController.ChangeMaterialEffectMiscPrams(effect.Curve?.At((float)progress) ?? (float)alpha, effect.TakeCharacterPosition);
}
