/*
 * Fills a preview stage with a character, pets and effects, which Spawn copies onto placers and
 * moves to the stage's layer. The character is kept in UiCharacterContainer until another replaces
 * it; Dress spawns one if none is there, then gives it parts and a weapon. A pet isn't kept here:
 * CreatePreviewPetCharacter hands it to the caller, who gives it to Remove in the end. Dispose
 * removes the character before the stage itself goes.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A stage for a character, with places for its companions.</summary>
public sealed class UI3DSceneController : UI3DSceneBase
{
    /// <summary>
    /// A drag of 100 pixels turns a model by 60 degrees.
    /// </summary>
    private const float DegreesPerPixel = 0.6f;

    /// <summary>Seconds.</summary>
    private const float EffectTime = 2;

    [Authored] private SceneObject _characterPlacer;
    [Authored] private SceneObject _petPlacer;
    [Authored] private SceneObject _satellitePlacer;
    /// <summary>
    /// Searched by object name when a pet's view asks for a certain place.
    /// </summary>
    [Authored] private SceneObject[] _places = [];

    /// <summary>A pet stands where it fills the picture.</summary>
    [Authored] private bool _useModelCenter;

    /// <summary>Pets are shown in this, with the colours of their own material.</summary>
    [Authored] private Material? _petMaterial;

    /// <summary>A patch of the ground on which the player is now.</summary>
    [Authored] private Renderer? _terrainRenderer;

    /// <summary>A soft spot below a pet that fills the picture.</summary>
    [Authored] private Transform? _shadow;

    public SceneObject PetPlacer => _petPlacer;

    public SceneObject SatellitePlacer => _satellitePlacer;

    public IReadOnlyList<SceneObject> Places => _places;

    [NotAuthored]
    public CharacterContainer? UiCharacterContainer { get; private set; }

    public static UI3DSceneController Create(GameManager manager, RenderTextureImage image) =>
        Create<UI3DSceneController>(manager, "previews/Character", image);

    /// <summary>Takes the place of the character that was there. Call it after <see cref="UI3DSceneBase.Show"/>.</summary>
    public CharacterContainer? SpawnCharacter(string address)
    {
        RemoveCharacter();
        UiCharacterContainer = Spawn(address, _characterPlacer)?.Get<CharacterContainer>();
        // A missing template, or one without a container, leaves null here, and the loop then has
        // nothing to do.
        foreach (var skeleton in UiCharacterContainer?.SkeletonContainers ?? [])
            skeleton.AnimatorController.Init(Manager, previewMode: true, manualLateUpdate: true);
        return UiCharacterContainer;
    }

    /// <summary>Puts a pet beside the character. The caller removes it.</summary>
    public CharacterContainer? CreatePreviewPetCharacter(AvatarViewDescription view, bool isShiny, float scale)
    {
        var placer = FindPlace(view.PreviewPlace);
        // The scale is set on the placer, not on the pet, whose own scale an override may still
        // replace. Each new pet sets it again, so a placer used twice doesn't keep the last one's.
        placer.Transform.LocalScale = new Vector3(scale);
        if (Spawn(view.Prefabs[0], placer)?.Get<CharacterContainer>() is not { } pet)
            return null;

        foreach (var skeleton in pet.SkeletonContainers)
        {
            skeleton.AnimatorController.Init(Manager, previewMode: true, manualLateUpdate: true);
            skeleton.AnimatorController.SetUIAnimator();
            skeleton.AnimatorController.AnimatedObjectsController?.SetUIRenderingLayer(Ui3dLayerIndex);
            // Index 1 is the shiny material and 0 the plain one. The colours below are taken from
            // the same index.
            CharacterGenerator.ChangeMaterial(isShiny ? 1 : 0, skeleton);
            if (_petMaterial is not null)
                skeleton.AnimatorController.MaterialController.ChangeOriginalBodyMaterial(
                    ColorAs(_petMaterial, skeleton.Materials.ElementAtOrDefault(isShiny ? 1 : 0)));
        }

        // Before framing, which measures the pet as it is then scaled and turned. Frame sets the
        // whole position afterwards, so an overridden height lasts only where _useModelCenter is
        // off.
        pet.Owner.Down<Pet3dControllerOverride>().FirstOrDefault()?.Apply(pet.Transform);
        // A framed pet gets the stage's own _shadow, moved in OnFramed; one that stands on its
        // placer gets a copied shadow.
        if (_useModelCenter)
            Frame(pet.Owner);
        else
            Spawn("previews/Shadow", pet.Owner);
        return pet;
    }

    /// <summary>Shows a person with these parts and this weapon, in the body of the location's player.</summary>
    public void Dress(CustomizationModel looks, IReadOnlyList<CustomizationPartDescription> bodyparts, WeaponDescription weapon)
    {
        // A character already on the stage is kept and dressed anew; only an empty stage spawns
        // the player's body. Without a battle nothing happens.
        if (Manager.BattleController is not { } battle
            || (UiCharacterContainer ?? SpawnCharacter(battle.PlayerCharacter.AvatarView.Prefabs[0])) is not { } container)
            return;

        // Takes the old weapon from all skeletons, also from one that is about to be hidden
        // because the gender changes.
        Disarm();
        // The gender's number is the index, so the template has to list its skeletons in the order
        // of that enum.
        var shown = container.SkeletonContainers[(int)looks.Gender];
        foreach (var skeleton in container.SkeletonContainers)
        {
            skeleton.Owner.SetActive(skeleton == shown);
            skeleton.AnimatorController.ActivateSkeleton(skeleton == shown);
        }

        battle.CharacterGenerator.Generate(bodyparts, shown, looks.HairColor, looks.SkinColor, ui: true);
        shown.AnimatorController.AttackAnimationController.LoadWeaponVisual(WeaponViewSettings.SelectWeaponViewPrefab(weapon.View), null, isUi: true);
        // Spawn set the layer before these parts and the weapon were there, and the stage's camera
        // sees only its own layer.
        MoveToLayer(container.Owner);
    }

    public void Disarm()
    {
        foreach (var skeleton in UiCharacterContainer?.SkeletonContainers ?? [])
            skeleton.AnimatorController.AttackAnimationController.UnloadWeaponVisual();
    }

    /// <summary>An effect of the design data, on the stage. It is a copy of its own, since pooled ones go back to the world.</summary>
    public void PlayEffect(string fxViewId, Transform anchor)
    {
        if (Manager.References?.FxViews.GetValueOrDefault(fxViewId) is { } view && Spawn(view.Prefab, anchor.Owner) is { } effect)
            Run(DestroyWhenDone(effect));
    }

    /// <summary>
    /// Only the sideways part counts, with its sign reversed: 50 pixels to positive X turn the
    /// model by -30 degrees about Y.
    /// </summary>
    public static void Turn(Transform model, PointerEvent drag) =>
        model.LocalRotation *= Angles.FromEuler(0, -drag.Delta.X * DegreesPerPixel, 0);

    /// <summary>
    /// Disposes the animators while their object still exists, then destroys it at once. Null is
    /// allowed and does nothing.
    /// </summary>
    public static void Remove(CharacterContainer? character)
    {
        foreach (var skeleton in character?.SkeletonContainers ?? [])
            skeleton.AnimatorController.Dispose();
        character?.Owner.DestroyNow();
    }

    protected override void OnFramed(Vector3 center, Vector3 size)
    {
        // Puts the spot just above the bottom of the box. With the centre at height 0 and a size
        // of 1.6 by 2 by 1, it lies at -0.99 and gets the scale 1.6 * 1.25 = 2.
        _shadow?.Position = center with { Y = center.Y - size.Y / 2 + 0.01f };
        _shadow?.LocalScale = new Vector3(Math.Max(size.X, size.Z) * 1.25f);
    }

    protected override void OnEnable()
    {
        // Takes the first material of the location's terrain whenever the stage is enabled.
        // Without a battle, or with a terrain that has no materials, the patch stays as it is.
        if (GameManager.Instance?.BattleController?.LocationController.LocationTerrain is Terrain { Materials: [var ground, ..] })
            _terrainRenderer?.Material = ground;
    }

    public override void Dispose()
    {
        RemoveCharacter();
        base.Dispose();
    }

    private static Material ColorAs(Material material, Material? original)
    {
        if (original is null)
            return material;
        // Map and hue go into a copy, so that one pet's colours don't get into the authored
        // material that the next pet uses.
        var copy = material.Copy();
        copy.Map = original.Map;
        copy.Set("_HueShift", original.GetFloat("_HueShift"));
        return copy;
    }

    private static IEnumerator DestroyWhenDone(SceneObject effect)
    {
        yield return Wait.Seconds(EffectTime);
        // The effect may be gone before its two seconds are over, for instance along with the
        // stage.
        if (effect.Alive())
            effect.Destroy();
    }

    private SceneObject FindPlace(string name)
    {
        // An empty name means the usual pet placer and is no mistake; an unknown one ends there
        // too, but with a warning.
        var place = Array.Find(_places, place => place.Name == name);
        if (place is null && name.Length > 0)
            Stage.Log.Warning($"Place not found: {name}", this);
        return place ?? _petPlacer;
    }

    private void RemoveCharacter()
    {
        Remove(UiCharacterContainer);
        UiCharacterContainer = null;
    }
}
