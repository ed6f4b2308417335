using Murvel.Client.Company;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Places;
using Murvel.Model.Core;
using Murvel.Platform.Input;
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

    /// <summary>The window connects anew when a skipped hour has ended the connection.</summary>
    public PlaySession OpenClans() => Open(new ClanDialogContext())
        .UntilDone(() => All<ClanTabsController>().Count > 0 && Game.ClanManager.IsAuthenticated).Pass(0.5);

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
        var isKnown = Game.ClanManager is { IsAuthenticated: true, MyClan: not null };
        OpenClans();
        var look = new ClanIconData { FlagId = 3, FlagColorId = 2, EmblemId = 8, EmblemColorId = 1 };
        if (Game.ClanManager.MyClan is null)
            Ask(done => Game.ClanManager.CreateClan(new(name, "Whoever cooks doesn't wash up.", "en", look), done, null));
        Game.DialogsManager.CloseAllDialogs();
        UntilDone(() => ClanGrounds?.Buildings.Get<ClanBuildingModel>().Any() == true);

        // The grounds of a clan that was left are there until the new ones have come. An answer may lead to another question.
        return isKnown ? Frames(2) : HearClans().HearClans().Frames(2);
    }

    /// <summary>Waits for the answers to all that the clan server has been asked. It keeps their order, so it is asked once more.</summary>
    public PlaySession HearClans() => Game.ClanManager.IsAuthenticated
        ? Ask(done => Game.ClanManager.NetController.SendRequest<SearchRequest, SearchResponse>(new(), _ => done(), _ => done()))
        : this;

    /// <summary>Brings all that a building site on the clan's grounds needs, and builds it, as a member does.</summary>
    public PlaySession RaiseClanBuilding(string kind)
    {
        foreach (var (id, amount) in ClanBuilding(kind).Collection!.Description.Collections)
            Character.Inventories.Add(NewStack(id, amount));
        StandAt(Nearest<ClanBuildingController>(view => view.ClanBuilding!.Description.SubType == kind)).Press(Key.E).Window<ClanBuildingDialogPanel>();
        Picture($"clan-site-{kind}").Click("collectionToggle").Pass(0.5).Click("putAllButton");
        UntilDone(() => !Player.RequestStashSystem.IsAnyNotAcceptedRequestStash()).Pass(0.5).Click("finalizeButton");
        UntilDone(() => ClanBuilding(kind).Description.Tier == 1).Pass(1).Game.DialogsManager.CloseAllDialogs();
        return Pass(2).Picture($"clan-{kind}");
    }
}
