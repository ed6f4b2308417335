/*
 * Switches a set of renderers on or off as added status effects ask, and off at death. Init
 * subscribes to the model's effects, and LateUpdate_ sets the renderers' world rotation back to
 * identity in each frame.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>A bubble around a creature that status effects switch on and off. It doesn't turn with the body.</summary>
public sealed class FishBallBubbleController : CharacterComponent
{
    [Authored] private Renderer[] _renderers = [];

    public override void Init(GameCharacterController character)
    {
        base.Init(character);
        Listen(Model.StatusEffects, nameof(StatusEffectsModel.OnStatusEffectAdded), OnStatusEffectAdded);
    }

    public override void LateUpdate_()
    {
        foreach (var renderer in _renderers)
            renderer.Transform.Rotation = Quaternion.Identity;
    }

    protected override void OnDeath() => EnableRenderers(false);

    private void OnStatusEffectAdded(StatusEffect effect)
    {
        // An effect with neither flag leaves the bubble as it is; with both, disabling wins. The
        // end of an effect isn't listened for here.
        if (effect.TypeDescription.PlayMaterialView is { } view
            && (view.EnableFishBallBubbleComponent || view.DisableFishBallBubbleComponent))
            EnableRenderers(!view.DisableFishBallBubbleComponent);
    }

    private void EnableRenderers(bool enable) => Array.ForEach(_renderers, renderer => renderer.Enabled = enable);
}
