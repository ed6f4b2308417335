using Murvel.Client.Company;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Company;

public sealed class ClanGroundsTests
{
    [Fact]
    public void MembersBuildTheHallFromWhatTheyBring()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan().Travel("home_to_clan").Picture("clan-grounds");
        var site = play.ClanBuilding("hq");
        foreach (var (id, amount) in site.Collection!.Description.Collections)
            play.Character.Inventories.Add(play.NewStack(id, amount));

        play.StandAt(play.Nearest<ClanBuildingController>()).Press(Key.E).Window<ClanBuildingDialogPanel>();
        play.Picture("clan-site").Click("collectionToggle").Pass(0.5).Click("putAllButton");
        play.UntilDone(() => !play.Player.RequestStashSystem.IsAnyNotAcceptedRequestStash()).Pass(0.5).Picture("clan-site-full").Click("finalizeButton");
        play.UntilDone(() => play.ClanBuilding("hq").Description.Tier == 1).Pass(2);
        play.Game.DialogsManager.CloseAllDialogs();
        play.Pass(3).Picture("clan-hall");

        play.StandAt(play.Nearest<BuildingModuleController>()).Press(Key.E).Window<BuildingModuleDialogPanel>();
        play.Picture("clan-module");
    }
}
