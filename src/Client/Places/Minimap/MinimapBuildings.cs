/*
 * Gives each building a holder object under one root, with a coloured footprint and sometimes a
 * picture. Buildings already there are added at once, later ones through the collection's events.
 * Position, size and colour follow only when Refresh is called, so the owner has to call it
 * regularly, and Dispose when the location goes.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Keeps the ground that each building of a location covers on the minimap, with its picture if it is large.</summary>
public sealed class MinimapBuildings
{
    /// <summary>Metres that a building must be wide to have room for its picture.</summary>
    private const float LeastWidthForPicture = 6;

    /// <summary>Units of the interface.</summary>
    private const float PictureSize = 34;

    private static readonly Color Standing = Color.Parse("#ead9b4");
    private static readonly Color Broken = Color.Parse("#d0705a");

    private readonly Dictionary<BuildingModel, MinimapMeshRendererController> _footprints = [];
    private readonly LocationModel _location;
    private readonly SceneObject _root;

    public MinimapBuildings(Stage stage, LocationModel location)
    {
        (_location, _root) = (location, new SceneObject(stage, "MinimapBuildings"));
        foreach (var building in location.Buildings.Values)
            Add(building);
        location.Buildings.Added += Add;
        location.Buildings.Removed += Remove;
    }

    /// <summary>Buildings don't tell when they are moved.</summary>
    public void Refresh()
    {
        foreach (var (building, footprint) in _footprints)
            Place(building, footprint);
    }

    public void Dispose()
    {
        // Unsubscribed before the root goes, or a new building would be added under a destroyed
        // object.
        _location.Buildings.Added -= Add;
        _location.Buildings.Removed -= Remove;
        _root.Destroy();
    }

    private void Add(BuildingModel building)
    {
        var holder = new SceneObject(_root.Stage, building.Description.Id, _root);
        var footprint = holder.Add<MinimapMeshRendererController>(static made => made.SortingLayer = MinimapLayer.Buildings);
        Place(building, _footprints[building] = footprint);
        // The shorter side decides: 5 by 12 metres gets no picture. This is settled once, and
        // Refresh doesn't revise it.
        if (Math.Min(footprint.Size.X, footprint.Size.Y) < LeastWidthForPicture || building.Description.View.Sprite.Length == 0)
            return;

        // On the footprint's own holder, so it moves and is destroyed with it.
        holder.Add<MinimapSpriteRendererController>(icon => (icon.Sprite, icon.Size, icon.SortingLayer) =
            (_root.Stage.Assets.GetSprite(building.Description.View.Sprite), PictureSize, MinimapLayer.BuildingPictures));
    }

    private void Remove(BuildingModel building)
    {
        if (_footprints.Remove(building, out var footprint))
            footprint.Owner.Destroy();
    }

    private void Place(BuildingModel building, MinimapMeshRendererController footprint)
    {
        // Extents are half sizes: 3 by 5 makes a footprint of 6 by 10. Refresh comes through here
        // too, so a building that breaks changes colour then.
        var box = building.GetWorldBounds(_location.Description);
        footprint.Transform.Position = box.Center;
        (footprint.Size, footprint.Color) = (2 * box.Extents.xz(), building.IsBroken ? Broken : Standing);
    }
}
