/*
 * Spreads calls for the whole character over one OneRendererMaterialController per renderer, and
 * passes calls for body or cloth to that one alone. Effects decides which effect is on top and
 * calls back into ApplyMaterialEffect, ChangeMaterialEffectMiscPrams and RemoveMaterialEffect to
 * show it. So effects are started through Effects, and Update has to be called steadily for them
 * to fade and end.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>The materials of all renderers of a character, and the effects that run on them.</summary>
public sealed class CharacterMaterialController
{
    private readonly OneRendererMaterialController _body = new();
    private readonly OneRendererMaterialController _cloth = new();
    private readonly List<OneRendererMaterialController> _all;
    private readonly Transform _characterTransform;

    public CharacterMaterialController(
        MaterialEffectsManager effectsManager, Renderer bodyRenderer, IEnumerable<Renderer> allRenderers, Transform characterTransform)
    {
        _characterTransform = characterTransform;
        _body.SetRenderer(bodyRenderer);
        // The body's renderer is left out of the rest, since two controllers on one renderer would
        // take each other's effect materials for its own. Cloth is in the list from the start,
        // without a renderer, and so knows the running effect when SetClothRenderer gives it one.
        _all = [_body, .. allRenderers.Where(renderer => renderer != bodyRenderer).Select(Control), _cloth];
        Effects = new CharacterMaterialEffectsRotation(effectsManager, this);
    }

    public CharacterMaterialEffectsRotation Effects { get; }

    public void Update() => Effects.Update();

    public void ChangeOriginalBodyMaterial(Material material) => _body.ChangeOriginalMaterial(material);

    public void RecacheOriginalBodyMaterials() => _body.CacheOriginalMaterials();

    public void SetClothRenderer(Renderer? renderer) => _cloth.SetRenderer(renderer);

    public void ApplyMaterialEffect(CharacterMaterialEffectSO effect)
    {
        foreach (var controller in _all)
            controller.SetMaterialEffect(effect);
    }

    public void RemoveMaterialEffect() => _all.ForEach(static controller => controller.SetMaterialEffect(null));

    public void ChangeMaterialEffectMiscPrams(float alpha, bool takeCharacterPosition)
    {
        // Null, unlike 0, leaves the height in the materials as it is.
        foreach (var controller in _all)
            controller.ChangeMaterialEffectMiscParams(alpha, takeCharacterPosition ? _characterTransform.Position.Y : null);
    }

    public void MakeGhost(bool transparent) => _all.ForEach(controller => controller.MakeGhost(ghost: true, transparent));

    public void Dispose()
    {
        // Takes the effect off the renderers; Effects.Dispose just empties its lists.
        _all.ForEach(static controller => controller.Dispose());
        Effects.Dispose();
    }

    private static OneRendererMaterialController Control(Renderer renderer)
    {
        var controller = new OneRendererMaterialController();
        controller.SetRenderer(renderer);
        return controller;
    }
}
