using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;
using ClanBaseInfoData = Murvel.Shared.Network.Clans.ClanBaseInfoData;

namespace Murvel.Client.Company;

/// <summary>
/// Keeps the player's copy of the clan base in step with the server. Changes are made at once and then sent; of what the server
/// refuses, it is asked how things stand, and that overwrites the copy.
/// </summary>
public sealed class ClanBuilderManager : IGamePart
{
    /// <summary>Buildings of which a request has failed since the last login.</summary>
    private readonly HashSet<string> _failedIndexes = [];

    private GameManager? _manager;
    private IClanBuilderClient? _client;
    private Grounds? _grounds;

    /// <summary>The server has settled what the player had brought.</summary>
    public event Action? OnResourceConfirmationReceived;

    /// <summary>The copy may be wrong, so nothing should be put into buildings.</summary>
    public bool IsWaitingStateSync { get; private set; }

    private World World => _manager!.RunningWorld;

    private Player Player => World.Player;

    private BuilderRequestStashSystemModel Stash => Player.RequestStashSystem;

    private bool IsInClan => Player.Clan.State == PlayerClanState.InClan;

    public void Init(GameManager manager) =>
        Init(manager, manager.Settings.Development.OfflineClans?.CreateGrounds(manager) ?? new ClanBuilderClient(manager));

    public void Init(GameManager manager, IClanBuilderClient client)
    {
        (_manager, _client) = (manager, client);
        client.OnBuildingUpdated += HandleBuilding;
        client.OnFuelUpdated += HandleFuel;
        client.OnStateUpdated += HandleState;
        client.OnClanUpdated += HandleClan;
        client.OnRequestFailed += HandleFailure;
        client.OnGoldUpdated += HandleGold;
        client.OnDefenderUpdated += HandleDefender;
        client.OnResourceConfirmation += HandleConfirmation;
        World.GlobalMapMovement.Events.EventSpawned += HandleEventSpawned;
    }

    /// <summary>The grounds of the player's clan, whether or not the player is there.</summary>
    public LocationModel Location => Bind().Location;

    public IBuilderConsole GetOrCreateConsole() => Bind().Console;

    public void Dispose()
    {
        if (_client is not { } client)
            return;

        _grounds = null;
        _failedIndexes.Clear();
        IsWaitingStateSync = false;
        if (_manager?.World is { } world)
            world.GlobalMapMovement.Events.EventSpawned -= HandleEventSpawned;
        client.OnBuildingUpdated -= HandleBuilding;
        client.OnFuelUpdated -= HandleFuel;
        client.OnStateUpdated -= HandleState;
        client.OnClanUpdated -= HandleClan;
        client.OnRequestFailed -= HandleFailure;
        client.OnGoldUpdated -= HandleGold;
        client.OnDefenderUpdated -= HandleDefender;
        client.OnResourceConfirmation -= HandleConfirmation;
        client.Dispose();
        (_client, _manager) = (null, null);
    }

    /// <param name="locationSeed">For a clan base that has to be generated now; 0 draws one.</param>
    private Grounds Bind(int locationSeed = 0)
    {
        if (_grounds is not null)
            return _grounds;

        // While its scene runs, a location can't be loaded again.
        var location = World.GlobalMap.Current is { IsMyClanBase: true } current
            ? current
            : World.GlobalMap.ReloadOrGenerateLocation(World.GlobalMapMovement.ClanLocationId, level: 0, locationSeed);
        var console = new ClanBuilderConsole(_client!, location, World, static () => Guid.NewGuid().ToString("N"));
        _grounds = new Grounds(location, console, new ClanBuilderMerger(location, World));
        UpdateModels();
        return _grounds;
    }

    private void UpdateModels()
    {
        var bonuses = Player.ClanBuildingPassiveBonuses;
        bonuses.CacheBonuses(_grounds?.Location);
        Player.Character.Digestion.UpdateSlotsPeriodMod(bonuses.FoodBonusMod);
        if (_grounds is { Location: var location })
            ElectricityManager.Update(bonuses.Electricity, location);
    }

    /// <summary>What was refused goes back into the storage of the clan base or, for whoever has left the clan, of the home.</summary>
    private void Refund()
    {
        if ((_grounds?.Location ?? World.GlobalMap.GetHomeLocation()) is { } location)
            Stash.RefundRequestStash(location.BuilderWriter);
    }

    private void RequestEverything() => _client!.RequestState(new StateRequest { BuildingIndexes = [], RequestSiteData = true });

    private void HandleBuilding(BuildingState state)
    {
        if (!IsInClan)
            return;

        Bind().Merger.MergeServerBuildingState(state);
        UpdateModels();
    }

    private void HandleFuel(FuelChangedData change)
    {
        if (IsInClan)
            Bind().Merger.MergeServerFuelState(change);
    }

    private void HandleDefender(DefenderChanged change)
    {
        if (IsInClan)
            Bind().Merger.MergeDefenderState(change);
    }

    /// <summary>The server has put it into the player's wallet.</summary>
    private void HandleGold(int gold)
    {
        if (gold > 0)
            _manager!.ResetAndRequireGetWallets(null);
    }

    /// <summary>An answer that comes late must not bring back a clan that the player has left.</summary>
    private void HandleState(StateResponse state)
    {
        IsWaitingStateSync = false;
        if (!IsInClan)
            return;

        var grounds = Bind(state.LocationSeed);
        if (state.LocationSeed != 0)
            grounds.Location.ChangeSeed(state.LocationSeed);
        grounds.Merger.MergeServerState(state);
        if (state.IsFullState)
            TakeBackRefusedSites(grounds.Merger);
        Refund();
        UpdateModels();
    }

    /// <summary>The server answers in order: a site that it doesn't list after the request for it has failed won't come.</summary>
    private void TakeBackRefusedSites(ClanBuilderMerger merger)
    {
        foreach (var index in _failedIndexes)
            merger.TakeBackSite(index);
        _failedIndexes.Clear();
    }

    private void HandleClan(ClanBaseInfoData? info, bool isInClan, bool isClanChanged)
    {
        _failedIndexes.Clear();
        if (!isInClan)
        {
            _grounds = null;
            IsWaitingStateSync = false;
            UpdateModels();
        }
        else if (info is null || isClanChanged || IsWaitingStateSync)
        {
            // What was asked for while there was no connection never comes, and until then nothing can be brought to the buildings.
            RequestEverything();
        }
        else
        {
            var grounds = Bind();
            if (grounds.Merger.TryMakeStateRequest(info, out var request))
                _client!.RequestState(request);
            foreach (var site in grounds.Merger.FindUntoldSites(info))
                AskAgain(site, grounds.Location);
            UpdateModels();
        }

        Refund();
    }

    /// <summary>Under the same index, which the server takes only once.</summary>
    private void AskAgain(ClanBuildingModel site, LocationModel location) => _client!.Build(
        site.GetServerInstanceId(), site.Description.Id, site.GetGridPosition(location.Description), (byte)site.RotatorRotationIndex);

    private void HandleFailure(string buildingIndex, string? slotId, string stackId, int stackAmount, bool isFuel)
    {
        IsWaitingStateSync = true;
        _failedIndexes.Add(buildingIndex);
        _client!.RequestState(new StateRequest { BuildingIndexes = [buildingIndex], RequestSiteData = false });
    }

    /// <summary>While something is still on its way, the server's numbers lack it.</summary>
    private void HandleConfirmation(ResourceConfirmationChanged change)
    {
        if (change.ConfirmationData is { } settled)
            Stash.AcceptRequestStash(settled);
        if (Stash.IsAnyNotAcceptedRequestStash())
        {
            Stash.EnqueueConfirmationUpdates(change.BuildingStates ?? []);
            return;
        }

        var states = (Stash.TakeConfirmationUpdates() ?? []).Concat(change.BuildingStates ?? [])
            .Where(clan => clan.Key == Player.Clan.ClanUid)
            .SelectMany(static clan => clan.Value);
        if (IsInClan)
        {
            var grounds = Bind();
            foreach (var state in states)
                grounds.Merger.MergeServerBuildingState(state);
            UpdateModels();
        }

        Refund();
        OnResourceConfirmationReceived?.Invoke();
    }

    /// <summary>The location is made anew; whoever needs the console next gets one for that.</summary>
    private void HandleEventSpawned(GlobalMapEvent spawned)
    {
        if (spawned.LocationDescription?.Id == World.GlobalMapMovement.ClanLocationId)
            _grounds = null;
    }

    private sealed record Grounds(LocationModel Location, ClanBuilderConsole Console, ClanBuilderMerger Merger);
}
