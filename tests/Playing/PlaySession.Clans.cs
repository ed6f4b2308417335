using Murvel.Client.Company;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Places;
using Murvel.Model.Core;
using Murvel.Shared.Authoring;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using ClanIconData = Murvel.Shared.Data.ClanIconData;

namespace Murvel.Playing;

/// <content>Clans, which the server keeps.</content>
public sealed partial class PlaySession
{
    /// <summary>None until the clan server has told of them.</summary>
    public LocationModel? ClanGrounds => World.GlobalMap.GetLocation(World.GlobalMapMovement.ClanLocationId, 0);

    public ClanBuildingModel ClanBuilding(string kind) =>
        ClanGrounds!.Buildings.Get<ClanBuildingModel>().First(building => building.Description.SubType == kind);

    public PlaySession OpenClans() => Open(new ClanDialogContext()).UntilDone(() => All<ClanTabsController>().Count > 0).Pass(0.5);

    /// <summary>Waits until the server has answered.</summary>
    public PlaySession Ask(Action<Action> request)
    {
        var isDone = false;
        Game.Scope.Enter();
        request(() => isDone = true);
        return UntilDone(() => isDone);
    }

    /// <summary>Makes the player the leader of a new clan, and waits until its grounds are known.</summary>
    public PlaySession FoundClan(string name = "Cloudbreakers")
    {
        OpenClans();
        var look = new ClanIconData { FlagId = 3, FlagColorId = 2, EmblemId = 8, EmblemColorId = 1 };
        if (Game.ClanManager.MyClan is null)
            Ask(done => Game.ClanManager.CreateClan(new(name, "Whoever cooks doesn't wash up.", "en", look), done, null));
        Game.DialogsManager.CloseAllDialogs();
        return UntilDone(() => ClanGrounds?.Buildings.Get<ClanBuildingModel>().Any() == true);
    }
}
