/*
 * Plays video adverts through an SDK that first loads a placement and then shows it. The
 * constructor starts the SDK, and ShowAdInternal chains the load, the show and the final report,
 * for interstitials as well. _show holds the request that is being served. Each answer compares it
 * with the request it was made for, so an answer to a replaced or disposed request reports
 * nothing.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

public sealed class VideoNetworkAdsManager : AdsManagerBase
{
    /// <summary>
    /// Used for placements missing from the mapping, so "rv_teleport" is loaded under this name.
    /// </summary>
    private const string FallbackPlacement = "Placement_Energy_Refill";

    /// <summary>The network's own names, as they were once registered there.</summary>
    private static readonly Dictionary<string, string> PlacementMapping = new()
    {
        ["ads_rollmachine_roll"] = "Placement_ads_rollmachine_roll",
        ["mysteryboxreward_promo"] = "Placemant_Mystery_Box",
        ["rewardedVideo_promo"] = "Placement_Energy_Refill",
        ["canyonTimeDeduction1Hour_promo"] = "Placement_Canyon_Cooldown",
        ["shop_rewarded_tube"] = "Placement_shop_rewarded_tube",
        ["shop_rewarded_tube_2"] = "Placement_shop_rewarded_tube_2",
        ["einstenboxreward_promo"] = "Placement_Ein_Stains_Box",
        ["shop_rewarded_resource"] = "Placement_shop_rewarded_resource",
        ["rv_event"] = "Placement_rv_event",
        ["daily_quests_reroll"] = "Placement_Daily_quests_reroll",
        ["shop_heal"] = "Placement_shop_heal",
        ["blueprints_reroll"] = "Placement_blueprints_reroll",
        ["hunger_thrust_restore"] = "Placement_hunger_thrust_restore",
        ["trader_t1_res"] = "Placement_trader_t1_res",
        ["chain_offer"] = "Placement_chain_offer",
        ["global_map_int"] = "Placement_global_map_int",
    };

    private readonly IVideoNetwork _sdk;

    /// <summary>None while nothing is shown.</summary>
    private (string PlacementId, Action<AdShowResult> Callback)? _show;

    public VideoNetworkAdsManager(GameManager manager, World world, IVideoNetwork sdk) : base(manager, world)
    {
        _sdk = sdk;
        var key = manager.Settings.Servers.VideoNetworkAppKey;
        // An SDK that is already running is used as it is. With no support or an empty key it
        // isn't started here, and as long as it stays that way each show fails at once.
        if (!sdk.IsInitialized && sdk.IsSupported && key.Length > 0)
            sdk.Initialize(key, manager.Settings.Development.LogAnalytics, manager.TakeAnswer<VideoNetworkError?>(error =>
                Log(error is null ? "initialized" : "initialization error:" + error)));
    }

    /// <summary>
    /// Tells only that the SDK has started, for whichever placement. Whether there is an advert is
    /// learned later, from the load that a show begins.
    /// </summary>
    public override bool CheckEnable(string placementId) => _sdk.IsInitialized;

    /// <summary>
    /// An answer that arrives later compares its request with null, finds them different and calls
    /// nobody.
    /// </summary>
    public override void Dispose() => _show = null;

    protected override void ShowAdInternal(string placementId, Action<AdShowResult> onResult)
    {
        if (!_sdk.IsInitialized)
        {
            onResult(new AdShowResult(placementId, AdShowResultType.Failed));
            return;
        }

        var (show, placement) = ((placementId, onResult), PlacementMapping.GetValueOrDefault(placementId, FallbackPlacement));
        _show = show;
        _sdk.Load(placement, Manager.TakeAnswer<VideoNetworkError?>(error =>
        {
            Log(error is null
                ? $"loaded placement:{placement}, callback is valid:{_show == show}"
                : $"failed to load placement:{placement}, error:{error}");
            // Requests are compared by placement id and callback. This one was replaced while
            // loading, so its advert isn't shown.
            if (_show != show)
                return;
            if (error is not null)
            {
                InvokeCallback(AdShowResultType.Failed);
                return;
            }

            MuteSounds(true);
            RaiseOnStartShowEvent();
            _sdk.Show(placement, OnEvent, Manager.TakeAnswer<(AdShowResultType State, VideoNetworkError? Error)>(end =>
            {
                Log(end.Error is null
                    ? $"show completed, placement:{placement}, state:{end.State}"
                    : $"show fail, placement:{placement}, error:{end.Error}");
                // Done before the comparison, because this show muted the sound and has to give it
                // back even if its request is no longer the current one.
                MuteSounds(false);
                if (_show == show)
                    InvokeCallback(end.State);
            }));
        }));

        void OnEvent(string name) => Manager.DispatchToMainThreadIfNeeded(() => Log($"show {name}, placement:{placement}"));
    }

    protected override void OnShowInterstitial(string placementId, Action<AdShowResult> onResult) => ShowAdInternal(placementId, onResult);

    private void InvokeCallback(AdShowResultType type)
    {
        var show = _show;
        // Cleared before the call, so that a new show started by the callback isn't wiped out.
        _show = null;
        show?.Callback(new AdShowResult(show.Value.PlacementId, type));
    }
}
