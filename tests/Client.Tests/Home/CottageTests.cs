using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Home;

public sealed class CottageTests
{
    [Fact]
    public void OneWalksInByTheDoorAndTheWardrobeIsUsedInside()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var house = (PersonalTentBuildingController)play.Builder.GetBuildingController(play.Provide("mur_building_personal_tent_1"))!;
        var roof = house.Owner.Down<HideRoof>().Single();
        var door = house.Owner.Find("Doorway")!.Transform;
        var wardrobe = house.Origin.Position;
        play.PutAt(door.Position + 3 * door.Forward).Pass(1).Picture("cottage_outside");
        Assert.False(house.CheckUse());

        // Through the door and out again; never through a wall.
        var behind = house.Transform.Position - 4.5f * door.Forward;
        play.WalkTo(house.Transform.Position, within: 0.8f).Pass(1).Picture("cottage_inside");
        Assert.False(roof.IsRoofVisible);
        play.WalkTo(house.Owner.Find("Mirror")!.Transform.Position, within: 0.5f).Pass(0.5);
        Assert.Same(house, play.Targets.UseTarget);
        play.Press(Key.E).Window<ShowMessageNotifyDialog>();
        play.Press(Key.Escape).Window<CustomizationDialog>();
        play.Press(Key.Escape).Pass(0.5);
        var way = play.Game.PathfindingManager.CalculatePathNoAllocExpensive(play.Character.Position, play.Game.PathfindingManager.SnapOnNavMesh(behind)).ToList();
        Assert.Contains(way, corner => Vector3.Distance(corner, door.Position) < 2);
        play.WalkTo(behind).Pass(1).Picture("cottage_behind");
        Assert.True(roof.IsRoofVisible);

        // In the builder it has its roof, and opens again afterwards.
        play.WalkTo(house.Transform.Position, within: 0.8f).Pass(1).Press(Key.B).Until(() => roof.IsRoofVisible).Picture("cottage_builder");
        play.Press(Key.Escape).Until(() => !roof.IsRoofVisible);
    }

    [Fact]
    public void AVisitSheltersThePlayerOnTheNextTrip()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var house = play.Builder.GetBuildingController(play.Provide("mur_building_personal_tent_1"))!;
        var absorbed = play.Character.Stats.DamageAbsorb.Amount;
        play.WalkTo(house.Transform.Position, within: 0.8f).Pass(0.5);
        Assert.True(play.Character.Stats.DamageAbsorb.Amount > absorbed);
        Assert.DoesNotContain(play.All<FxObject>(), static fx => fx.Owner.Name.Contains("aura"));

        play.PutAt(house.Transform.Position + new Vector3(9, 0, 9)).Travel("home_to_field").Pass(60);
        Assert.True(play.Character.Stats.DamageAbsorb.Amount > absorbed);
    }

    /// <summary>Whoever clicks what it costs means the button too.</summary>
    [Fact]
    public void AClickAtThePriceEnlargesTheHouse()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(11)).ClearPlot();
        var house = play.Provide("mur_building_personal_tent_1");
        play.Give(house.Description.UpgradeRecipe!.Ingredients);

        play.Press(Key.B).Pass(1).ClickCell(house.GetGridPosition(play.Battle.Location.Description)).Pass(0.3);
        play.Click(play.All<UpgradeBuildButton>().Single().Owner.Down<BuildPanelItemPriceController>()[0]).Pass(0.3);

        Assert.Equal(1, play.Battle.Location.Buildings.CountBuilding("mur_building_personal_tent_2"));
    }

    [Fact]
    public void OneLiesDownInTheBedAndSitsAtTheTable()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var house = play.Builder.GetBuildingController(play.Provide("mur_building_personal_tent_1"))!;
        var (furniture, body) = (house.Owner.Down<FurnitureController>(), play.Battle.PlayerCharacter.Animation.LowLevel);
        Assert.Equal((2, false), (furniture.Count, furniture.Exists(static piece => piece.CheckUse())));
        foreach (var piece in furniture)
        {
            play.PutAt(house.Transform.Position).Pass(1).StandAt(piece).Pass(0.5).Press(Key.E);
            play.Until(() => body.InteractionState == InteractionState.Active, 5).Pass(1).Picture("furniture");
            play.Press(Key.E).Until(() => body.InteractionState == InteractionState.Inactive, 2);
        }
    }

    [Fact]
    public void AClickInsideMeansTheFloorABedOrTheWardrobe()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var house = play.Builder.GetBuildingController(play.Provide("mur_building_personal_tent_1"))!;
        var bed = house.Owner.Down<FurnitureController>()[0];
        play.PutAt(house.Owner.Find("Hearth")!.Transform.Position).Pass(2);

        var floor = house.Owner.Find("Rug")!.Transform.Position;
        play.Click(OnScreen(floor)).Until(() => play.Character.Position.IsInRangeXZ(floor, 0.5f), 4);
        Assert.Null(play.TopWindow);
        play.Click(OnScreen(bed.Transform.ToWorld(bed.Shape.Center))).Until(() => play.Battle.PlayerCharacter.Animation.LowLevel.InteractionState == InteractionState.Active, 6);
        play.Press(Key.E).Pass(3).Click(OnScreen(house.Owner.Find("Wardrobe")!.Down<MeshRenderer>()[0].Bounds.Center)).Window<ShowMessageNotifyDialog>();

        Vector2 OnScreen(Vector3 place) => play.Battle.BattleUiController.Container.MainCamera.WorldToScreen(place).AsVector2();
    }

    [Fact]
    public void WhatAQuestHasBroughtStandsInTheHouseAndIsRemarkedOnOnce()
    {
        const string Shell = "mur_quest_tutorial_t1_incubator_2";
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var house = play.Builder.GetBuildingController(play.Provide("mur_building_personal_tent_1"))!;
        var keepsakes = house.Owner.Down<Keepsake>(inactive: true);
        Assert.All(keepsakes, keepsake =>
        {
            Assert.Contains(keepsake.QuestId, play.References.Quests.Keys);
            Assert.NotEqual(keepsake.Term, keepsake.Term.ToLocalized());
            Assert.False(keepsake.Owner.ActiveSelf);
        });

        Assert.Equal("cottage_welcome", ComeHome());
        play.Game.Scope.Enter();
        play.World.QuestSystem.TryCreateAndAddQuest(Shell, replaceExisting: true)!.SetComplete();
        Assert.Equal("keepsake_shell", ComeHome());
        Assert.Equal(Shell, keepsakes.Single(static keepsake => keepsake.Owner.ActiveSelf).QuestId);
        Assert.Null(ComeHome());

        string? ComeHome()
        {
            play.PutAt(house.Transform.Position + new Vector3(9, 0, 9)).Pass(6).PutAt(house.Transform.Position).Pass(1);
            return keepsakes.Select(static keepsake => keepsake.Term).Append("cottage_welcome").SingleOrDefault(term => play.Shows(term.ToLocalized()));
        }
    }
}
