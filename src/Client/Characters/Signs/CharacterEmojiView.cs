/*
 * Shows an icon in a pooled bubble that follows a target above its head. Init supplies the target
 * and leaves the bubble inactive, and Show does nothing without one. Hide plays its animation in a
 * routine that switches the object off at the end.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>The bubble with a pet's mood.</summary>
public sealed class CharacterEmojiView : PoolItemController
{
    [Authored] private Image _icon;
    [Authored] private Animator _animator;
    [Authored] private FollowUi _followUi;

    /// <summary>Metres above the pet's head.</summary>
    [Authored] private float _offsetY = 0.1f;

    private Transform? _followObj;
    private float _followPositionY;
    private Routine? _hiding;

    public void Init(GameManager manager, Camera camera, Transform followObj, float followPositionY)
    {
        InnerInit(manager);
        _followUi.Init(manager, camera);
        (_followObj, _followPositionY) = (followObj, followPositionY);
        Owner.SetActive(false);
    }

    public void Show(string icon)
    {
        if (_followObj is null)
            return;

        // A hide still under way would otherwise switch the object off in the middle of the new
        // emoji.
        _hiding?.Stop();
        Owner.SetActive(true);
        _icon.Sprite = Stage.Assets.GetSprite(icon);
        _animator.Play("Show");
        _followUi.Follow(_followObj, Vector3.UnitY * (_followPositionY + _offsetY), Owner, checkTargetActivity: true);
    }

    public void Hide()
    {
        _hiding?.Stop();
        _hiding = Run(Shrink());
    }

    public override void Dispose()
    {
        _followUi.Dispose();
        // Makes Show do nothing until Init supplies a new target.
        _followObj = null;
        base.Dispose();
    }

    private IEnumerator Shrink()
    {
        _animator.Play("Hide");
        // Waits for the whole clip, since switching the object off earlier would cut the animation
        // short.
        yield return Wait.Seconds(_animator.ClipLength("Hide"));
        Owner.SetActive(false);
    }
}
