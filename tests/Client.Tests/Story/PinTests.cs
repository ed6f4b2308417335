using Murvel.Client.Home;
using Murvel.Client.Story;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Story;

public sealed class PinTests
{
    /// <summary>Whoever has just beaten what sat on it may carry nothing that is of use.</summary>
    [Fact]
    public void TheFirstPinComesOutWithAnEmptyBackpack()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(19)).Travel("home_to_field");
        play.Bag.ClearCells();
        var pin = play.All<BuildingController>().Single(static one => one.Building.Description.Id == "mur_construction_geoblocker_t1");
        play.StandAt(pin).Press(Key.E).Until(() => play.TopWindow is not null, 5).Pass(0.5).Picture("pin");
        play.Click(play.All<TutorialUiHighlight>().Single(static control => control.TutorialUiId == "ui_collection_finalize_button"));

        play.Until(() => play.Place.Buildings.Values.Any(static one => one.Description.Id == "mur_building_geoblocker_t1"), 15);
    }
}
