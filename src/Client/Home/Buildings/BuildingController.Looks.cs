/*
 * Switches what a building shows between normal play, builder mode and the broken state.
 * ChangeSelectableVisual writes the selectable flag, and UpdateBuilderMode combines it with the
 * builder's mode, so a change of either has to be followed by UpdateBuilderMode. SetBroken swaps
 * the intact and broken objects, picks the effects, refreshes marker and timer and, where the
 * location isn't friendly to the player, opens or bars the way. InitView must have run before any
 * of this, since it makes the material controller and the marker.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;

namespace Murvel.Client.Home;

/// <content>How it looks in builder mode, and when it is broken.</content>
public abstract partial class BuildingController
{
    /// <summary>Metres, along the axes of the slot.</summary>
    private static readonly Vector3[] DynamiteOffsets =
    [
        new(0, 0, 0), new(0, -0.15f, 0), new(0, -0.075f, 0.3f), new(0, -0.075f, -0.3f),
        new(0, -0.225f, 0.3f), new(0, -0.3f, 0), new(0, -0.225f, -0.3f),
    ];

    private readonly List<SceneObject> _attachedDynamites = [];
    private BuildingMaterialsController _buildingMaterialsController = null!;
    private bool _isSelectableInBuilder = true;

    public MaterialSet MaterialSet => _buildingMaterialsController.CurrentSet;

    public virtual void ChangeMaterials(MaterialSet materialSet) => _buildingMaterialsController.ChangeRendererMaterials(materialSet);

    public void SetBuildingVisible(bool isVisible) => Owner.SetActive(isVisible);

    public void UpdateBuilderMode()
    {
        // Outside builder mode the flag doesn't matter. Inside it, the parts show only if the
        // building is selectable and low performance is off.
        var show = !BuilderController.BuilderMode || !BuilderController.IsLowPerformance && _isSelectableInBuilder;
        foreach (var part in Container.ObjectsDisabledInBuildMode)
            part.SetActive(show);
        // IsAttached keeps the collider off for a view that InitView has set up but Init has not
        // yet attached.
        Container.SelectorCollider.TriggerCollider.Enabled = BuilderController.BuilderMode && IsAttached && _isSelectableInBuilder;
    }

    public void ChangeSelectableVisual(bool isSelectable)
    {
        // With a scheme object the renderers are hidden altogether; without one, only materials
        // and lamps tell that the building can't be selected.
        if (Container.SchemeObject is { } scheme)
        {
            scheme.SetActive(!isSelectable);
            Container.Renderers.ForEach(renderer => renderer.Enabled = isSelectable);
        }

        // Must be set before UpdateBuilderMode below, which reads it.
        _isSelectableInBuilder = isSelectable;
        ChangeMaterials(isSelectable ? MaterialSet.Default : MaterialSet.Disabled);
        Container.EnableLamps(isSelectable);
        UpdateBuilderMode();
    }

    /// <param name="onStart">Without effects and sound.</param>
    /// <param name="blow">Its pieces fly apart.</param>
    public virtual void SetBroken(bool broken, bool onStart, bool blow)
    {
        Container.UnbrokenObject?.SetActive(!broken);
        Container.BrokenObject?.SetActive(broken);
        if (onStart)
            _effectController?.InstantActivateAnimatedObjects(broken);
        else if (broken)
            CreateSfxDestroy(blow);
        else
            CreateVfxFix();
        // The marker is chosen from the model's IsBroken, not from the argument, so the model has
        // to change before this method is called.
        SetMarker();
        _constructionTimer?.SetActive(!broken);
        if (broken)
            DestroyAttachedDynamite();
        // What barred a way doesn't any more. At home it is only waiting to be repaired.
        if (IsBuildingFriendlyToPlayer)
            return;
        // On start only the placement changes here; a later break or repair also rebuilds the
        // walkable ground at once.
        SetNavMeshPlaced(!broken);
        if (!onStart)
            BattleController.UpdateNavMesh();
    }

    /// <summary>
    /// Take stops at the seven offsets: a count of 9 gives 7 sticks, and 0 gives none. A second
    /// call starts again at the first offset and leaves the earlier sticks in place.
    /// </summary>
    public void AttachDynamiteToClosestSlot(SceneObject template, Vector3 characterPosition, int count)
    {
        // Without any slots MinBy gives null, and the building's own transform serves instead.
        var slot = Container.DynamiteSlots.MinBy(slot => Vector3.DistanceSquared(slot.Position, characterPosition)) ?? Transform;
        foreach (var offset in DynamiteOffsets.Take(count))
        {
            var position = slot.Position + Vector3.Transform(offset, slot.Rotation);
            _attachedDynamites.Add(template.Copy(Owner, position, slot.Rotation));
        }
    }

    /// <summary>Also for charges that have gone off without breaking it.</summary>
    public void DestroyAttachedDynamite()
    {
        _attachedDynamites.ForEach(static stick => stick.Destroy());
        _attachedDynamites.Clear();
    }

    private void CreateVfxFix()
    {
        foreach (var effect in Container.FxRepair)
            effect.Spawn();
        _effectController?.Build();
    }

    private void CreateSfxDestroy(bool blowUp)
    {
        foreach (var effect in Container.FxDestroy)
            effect.SpawnWithBlowingOverride(blowUp);
        _effectController?.Break();
        BuilderController.PlayAnyOf(BuildingDescriptionView.View.Sounds.DestroySound, Transform);
    }
}
