/*
 * Shows a short text over a thing in the world and raises OnAnimationComplete once the clip has
 * had its time. Take fetches a notice from the cache and connects it to the camera, Show then
 * starts the text, and Prepare stops everything and drops the subscribers. The notice doesn't
 * dispose itself, so whoever takes it should subscribe and do that.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A line of text that floats over something in the world, and fades by itself. Its owner then disposes it.</summary>
public sealed class FollowNotifyHudController : PoolItemController
{
    [Authored] private FollowUi _followUi;
    [Authored] private Text _label;
    [Authored] private UiAnimator _animator;
    [Authored] private Color _badColor;
    [Authored] private Color _neutralColor;
    [Authored] private Color _goodColor;

    public event Action? OnAnimationComplete;

    public static FollowNotifyHudController? Take(BattleController battle)
    {
        var ui = battle.BattleUiController.Container;
        var notice = battle.Manager.CacheManager.TakeByPath<FollowNotifyHudController>("@FollowNotifyHud", ui.HudCanvas.Owner);
        notice?.InnerInit(battle.Manager);
        notice?._followUi.Init(battle.Manager, ui.MainCamera);
        return notice;
    }

    /// <param name="text">Translated already.</param>
    /// <param name="offset">Metres above the thing.</param>
    public void Show(string text, NotifyHudType type, Transform followObj, float offset)
    {
        _followUi.Follow(followObj, Vector3.UnitY * offset);
        _label.SetLocalizedText(text);
        _label.Color = type switch { NotifyHudType.Bad => _badColor, NotifyHudType.Good => _goodColor, _ => _neutralColor };
        // A second Show restarts the fade; the earlier routine would otherwise raise the event in
        // the middle of the new text.
        StopAll();
        Run(Fade());
    }

    public override void Prepare()
    {
        _followUi.Dispose();
        _animator.Stop();
        StopAll();
        // Subscribers from the former use would otherwise be told of the next one's end.
        OnAnimationComplete = null;
    }

    private IEnumerator Fade()
    {
        const string Clip = "SpecialMessage";
        _animator.Stop();
        _animator.SetTrigger(Clip);
        // The length is read from the clip, so the event keeps step with it if the clip is
        // changed.
        yield return Wait.Seconds(_animator.ClipLength(Clip));
        OnAnimationComplete?.Invoke();
    }
}
