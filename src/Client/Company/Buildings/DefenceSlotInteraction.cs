/*
 * Reacts to the player's contact with a trigger by switching a visual, a colour and an animation.
 * The post that owns it calls Init to start listening, shows or hides the root depending on
 * whether somebody holds the post, and calls Dispose to stop.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Marks a post that nobody holds, and lights up while the player is at it. Seen from above, a figure of straw stands there.</summary>
public sealed class DefenceSlotInteraction : ControllerBase
{
    [Authored] private TriggerEventManager _trigger;
    [Authored] private SceneObject _root;
    [Authored] private SceneObject _interactiveVisual;
    [Authored] private SceneObject _draftDoll;
    [Authored] private SpriteRenderer _iconRenderer;
    [Authored] private Color _interactionColor;
    [Authored] private Color _defaultColor;
    [Authored] private UiAnimator _animator;

    public void Init()
    {
        _trigger.Init(this);
        Listen(_trigger, nameof(_trigger.OnContactsChanged), OnContactsChanged);
    }

    public void SetVisualRootActive(bool isActive) => _root.SetActive(isActive);

    /// <summary>
    /// The figure stays hidden if the player is at the post when the overview opens. It is checked
    /// only when the overview changes, not when the player comes or goes.
    /// </summary>
    public void OnDefenceOverviewStateChanged(bool isEnabled) => _draftDoll.SetActive(isEnabled && !_interactiveVisual.ActiveSelf);

    public void Dispose() => EndListening();

    private void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        // Contacts of anyone but a player are ignored, and so are those that end because an object
        // is destroyed; the visuals then stay as they were.
        if (destruction || entity.Player() is null)
            return;

        _interactiveVisual.SetActive(entered);
        _iconRenderer.Color = entered ? _interactionColor : _defaultColor;
        _animator.SetTrigger(entered ? "Show" : "Hide");
    }
}
