using System.Numerics;
using Murvel.Client.Home;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Input;

namespace Murvel.Playing;

/// <content>Building.</content>
public sealed partial class PlaySession
{
    public BuilderController Builder => Battle.BuilderController;

    /// <summary>The cell of the builder's grid that holds a point of the ground.</summary>
    public BuilderGridPosition CellAt(float x, float z) => Battle.Location.Description.GetBuilderGridPosition(new Vector3(x, 0, z));

    /// <summary>Removes what grows and lies on the ground that is open for building.</summary>
    public PlaySession ClearPlot()
    {
        Game.Scope.Enter();
        var home = Battle.Location;
        foreach (var resource in home.ResourceObjects.ToList())
        {
            if (home.Builder.Grid.CheckBuilderAllowanceAt(CellAt(resource.Position.X, resource.Position.Z)))
                home.RemoveLocationObject(resource);
        }

        return Frames(2);
    }

    /// <summary>Opens the builder if it is closed, and clicks the tab and the card of a building.</summary>
    public PlaySession ChooseBuilding(string buildingId)
    {
        if (!Builder.BuilderMode)
            Press(Key.B).Frames(2);
        var tabId = References.Buildings[buildingId].BuilderTabId;
        Click(All<BuilderUiTabController>().First(tab => tab.BuilderTabId == tabId)).Frames();
        BattleUi.BuilderUi.SelectItem(tabId, buildingId);
        return Frames(2).Click(BattleUi.BuilderUi.GetItem(tabId, buildingId)!).Pass(1);
    }

    /// <summary>Brings a cell into view in builder mode, and clicks it: a draft then begins there, unless that is taken.</summary>
    public PlaySession ClickCell(BuilderGridPosition cell)
    {
        ClickGround(cell);

        // The buttons of a draft may lie over the ground on this side of it.
        return Builder.Draft is { Model: null } && Builder.DraftCells.Position != cell
            && Builder.GetBuildingControllerAt(cell) is null
            ? ClickGround(cell.Shift(3, 3)).ClickGround(cell)
            : this;
    }

    private PlaySession ClickGround(BuilderGridPosition cell)
    {
        var point = Builder.CenterOf(new BuilderGridRect(cell, 1, 1));
        Builder.SetFollowPosition(point);
        Pass(1);
        var seen = Battle.CameraSystemController.LocationCamera.WorldToScreen(point);
        return Click(new Vector2(seen.X, seen.Y)).Frames(2);
    }

    /// <summary>Covers the ground around the nexus with small finished buildings of many kinds, with lanes between their rows.</summary>
    public PlaySession FillBase(int count)
    {
        Game.Scope.Enter();
        var home = Battle.Location;
        var kinds = References.Buildings.Values
            .Where(row => row is not (ConstructionBuildingDescription or CollectionBuildingDescription or FeederBuildingDescription)
                && row.UpgradeList[0].ShowInMenu && BuilderGridRect.Footprint(row, default, 0) is { SizeX: <= 2, SizeZ: <= 2 })
            .ToList();
        var places = from x in Enumerable.Range(-10, 21)
                     from z in Enumerable.Range(-10, 21)
                     orderby x * x + z * z
                     select CellAt(6 * x, 4 * z);
        foreach (var cell in places.TakeWhile(_ => home.Buildings.Count < count))
        {
            if (home.Builder.Grid.IsRectFree(BuilderGridModel.Layer.Placement, new BuilderGridRect(cell, 2, 2)))
                home.BuilderWriter.SetBuilding(cell, 0, kinds[home.Buildings.Count * 7 % kinds.Count], onInit: true);
        }

        return Pass(2);
    }
}
