/*
 * Prepares a mid-game world in which a murvel at home is bound to a workbench in another valley,
 * then plays on. The ore must reach the home's storage while the player is away from the deposit,
 * and the worker must be found there once the player travels over.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Playing.Visits;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Home;

/// <summary>A workbench in a valley that delivers to the home.</summary>
public sealed class OutpostTests
{
    private const string Ore = "mur_resourse_primary_ore_3";

    [Fact]
    public void AMurvelAtAFarDepositDeliversToTheHomeAndIsSeenAtItsWork()
    {
        PetModel? miner = null;
        using var play = PlaySession.InMidGame(test =>
        {
            var plateau = test.Travel("foothill_to_plateau");
            var site = plateau.Buildings.Get<CollectionBuildingModel>().Single(static building => building.Description.Id.Contains("plateau_chrome"));
            // Completing the site yields the workbench that the murvel is bound to below.
            var pit = (WorkbenchBuildingModel)test.CompleteCollection(site, plateau);
            test.Travel("plateau_to_foothill");
            test.Travel("home_teleport");
            miner = test.GivePet("fire_fox_2");
            test.Workers.SetWorkerBoundWorkbench(miner, pit);
        });
        // Read before waiting, since the world may already hold some of this ore.
        var before = play.Storage.StackAmount(Ore);
        play.Until(() => play.Storage.StackAmount(Ore) > before, 90);
        play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Idles)).Pass(0.6).Picture("workshop_outpost");

        WindowVisit.CloseAll(play);
        play.Travel("foothill_to_plateau");
        // Looked up after the journey, among the characters of the place just entered.
        var worker = play.Battle.Characters.Keys.Single(one => one.IsPet && one.AvatarId.Contains("firefox"));
        var pit = play.BuildingLike<WorkbenchBuildingModel>("plateau_chrome");
        play.StandAt(play.Battle.FindBuildingView(pit)!).Pass(1).Picture("outpost");
        // The player stands at the pit, so being near the player means being near the work.
        Assert.True(worker.Position.IsInRangeXZ(play.Character.Position, 8));
    }
}
