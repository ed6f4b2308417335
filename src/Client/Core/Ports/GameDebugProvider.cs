/*
 * Answers the models' questions about development switches by passing each on to the settings, and
 * lends them two things of the running game: whether a scene is loading, and delayed calls.
 */
using Murvel.Model.Core;

namespace Murvel.Client.Core;

/// <summary>Shows the models the switches that the game was started with.</summary>
public sealed class GameDebugProvider(GameManager manager) : DebugProvider
{
    /// <summary>
    /// Taken once at creation, so the manager must have its settings by then.
    /// </summary>
    private readonly DevelopmentSettings _switches = manager.Settings.Development;

    public override bool LogGlobalMap => _switches.LogGlobalMap;

    public override bool LogShopV2 => _switches.LogShopV2;

    public override bool LogContextOffers => _switches.LogContextOffers;

    public override bool LogQuestPools => _switches.LogQuestPools;

    public override bool TestEmptyLocation => _switches.TestEmptyLocation;

    public override bool TestCheapCrafting => _switches.TestCheapCrafting;

    public override bool TestFreeCrafting => _switches.TestFreeCrafting;

    public override bool TestDataSharing => _switches.TestDataSharing;

    public override bool TestInfinityHp => _switches.TestInfinityHp;

    /// <summary>
    /// The names differ here: the switch behind it is TestSignificantEventSystem.
    /// </summary>
    public override bool TestSignificantEventProcessing => _switches.TestSignificantEventSystem;

    public override bool GameSceneManagerIsLoading => manager.GameSceneManager.IsLoading;

    public override void DeferredCall(float seconds, Action? callback)
    {
        // A null callback is dropped here, so nothing is scheduled for it.
        if (callback is not null)
            manager.DeferredCall(seconds, callback);
    }
}
