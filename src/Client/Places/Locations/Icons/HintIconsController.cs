/*
 * Shows one of two sprites while a player is in the trigger, and fades it in and out with a
 * routine. OnStart hides both, checks the authored references and only then starts listening. Each
 * contact change picks the sprite anew, turns it to the camera, hides whatever was showing and
 * starts a new fade, so there is at most one fade at a time. Once the chest is unlocked, contacts
 * are ignored.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A picture in the world that shows while the player is near. On a locked chest it tells whether the key is at hand.</summary>
public sealed class HintIconsController : ControllerBase
{
    [Authored] private TriggerEventManager _trigger;
    [Authored] private SpriteRenderer _defaultSpriteRender;

    /// <summary>Alpha a second; 0 switches at once.</summary>
    [Authored] private float _fadeTime = 7;

    /// <summary>Its use button is mirrored along with the picture.</summary>
    [Authored] private ParkourController? _parkourController;

    [Authored] private LocationChestController? _chestController;
    [Authored] private SpriteRenderer? _spriteOnItemAviable;
    [Authored] private string _unlockKeyItemId = "";

    private Routine? _fading;

    protected override void OnStart()
    {
        HideAll();
        // Chest and key sprite go together: both set or both missing is valid. With just one of
        // them the trigger is never listened to, and the hint stays hidden.
        if (_chestController is null != _spriteOnItemAviable is null)
        {
            Stage.Log.Error(_chestController is null ? "ChestController is null" : "SpriteOnItemAviable sprite is null", this);
            return;
        }

        if (_chestController is not null && _unlockKeyItemId.Length == 0)
            Stage.Log.Warning("UnlockKeyItemId not seted", this);
        _trigger.Init(this);
        Listen(_trigger, nameof(_trigger.OnContactsChanged), OnContactsChanged);
        Listen(_chestController?.LootModel, nameof(LootObjectModel.Unlocked), HideAll);
    }

    private void HideAll()
    {
        // Stopped before the sprites are hidden, as a fade left running would go on to set the
        // alpha and activity of its sprite.
        _fading?.Stop();
        foreach (var sprite in (ReadOnlySpan<SpriteRenderer?>)[_defaultSpriteRender, _spriteOnItemAviable])
            sprite?.Owner.SetActive(false);
    }

    private void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        if (destruction || entity.Player() is not { } player || _chestController is { IsUnlocked: true })
            return;

        var camera = player.BattleController.CameraSystemController.CameraTransform;
        Mirror(camera);
        var hasKey = _unlockKeyItemId.Length > 0 && player.Model.Inventories.StackAmount(_unlockKeyItemId) > 0;
        // Falls back to the default sprite when the key isn't held, and also when there is no key
        // sprite.
        var sprite = (hasKey ? _spriteOnItemAviable : null) ?? _defaultSpriteRender;
        sprite.Transform.Rotation = camera.Rotation;
        HideAll();
        _fading = Run(Fade(sprite, entered));
    }

    private void Mirror(Transform camera)
    {
        if (_parkourController is not { Route: var route } parkour)
            return;

        // A negative dot product means that the route runs to the left of the camera: a route of
        // (-2, 0, 0) against a right of (1, 0, 0) gives -2, so it is mirrored. It is judged at
        // contact changes, not every frame.
        parkour.IsMirrored = Vector3.Dot(route.End - route.Start, camera.Right) < 0;
        _defaultSpriteRender.Transform.LocalScale = new Vector3(parkour.IsMirrored ? -1 : 1, 1, 1);
    }

    private IEnumerator Fade(SpriteRenderer sprite, bool show)
    {
        sprite.Owner.SetActive(true);
        // At 7 a second and frames of 0.02 s the share grows by 0.14, so the fade takes 8 frames.
        // At 0 the loop is skipped and the last two lines switch the sprite directly.
        for (var share = 0f; share < 1 && _fadeTime > 0; share += _fadeTime * Stage.Time.Delta)
        {
            sprite.SetAlpha(show ? share : 1 - share);
            yield return null;
        }

        sprite.SetAlpha(1);
        sprite.Owner.SetActive(show);
    }
}
