/*
 * Checks that the home's buildings and their views stay in step. One test sets, breaks and removes
 * a building of each row but those of the nexus, and the other opens a chest with a key.
 */
namespace Murvel.Client.Tests.Buildings;

public sealed class BuildingViewTests
{
    [Fact]
    public void EveryRowOfTheDesignGetsAViewThatCanBreakAndGo()
    {
        using var play = PlaySession.AtHome();
        var (home, builder) = (play.Battle.Location, play.Battle.BuilderController);
        play.Picture("start");
        Assert.All(home.Buildings.Values, building => Assert.NotNull(builder.GetBuildingController(building)));
        // One cell serves for all rows, because each building is removed before the next is set.
        var cell = home.Description.GetBuilderGridPosition(new Vector3(30, 0, -30));
        foreach (var description in play.References.Buildings.Values.Where(row => row is not NexusBuildingDescription))
        {
            var building = home.BuilderWriter.SetBuilding(cell, 0, description);
            var view = builder.GetBuildingController(building);
            Assert.NotNull(view);
            builder.SetBuildingBroken(building, broken: true, blast: false, showEffects: false);
            Assert.False(view.Container.UnbrokenObject!.ActiveSelf);
            // A broken building can still be used if it can be repaired.
            Assert.Equal(!description.NotRepairable, view.CheckUse());
            home.BuilderWriter.RemoveBuildingAt(cell);
            Assert.False(view.CheckUse());
        }

        // Removed views get a second to leave the scene; one left behind would make the count too
        // high.
        play.Pass(1);
        Assert.Equal(home.Buildings.Count, play.All<BuildingController>().Count);
    }

    [Fact]
    public void AChestOpensItsWindow()
    {
        using var play = PlaySession.InMidGame();
        var chest = play.Nearest<ContainerBuildingController>(view => view.Loot is not null);
        play.StandAt(chest).Pass(1).Picture("mid").Press(Key.E).Until(() => play.TopWindow is LootDialog);
    }
}
