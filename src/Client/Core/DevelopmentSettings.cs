using Murvel.Client.Company;
using Murvel.Client.Support;

namespace Murvel.Client.Core;

/// <summary>Switches for developers and tests. All are off in a player's game.</summary>
public sealed record DevelopmentSettings
{
    public bool LogAnalytics { get; init; }

    /// <summary>Logs how the wear of what the player carries is followed.</summary>
    public bool TestAnalytics { get; init; }

    public bool LogGlobalMap { get; init; }

    /// <summary>Logs what the virtual gamepad does, and how the selection moves.</summary>
    public bool LogGamepad { get; init; }

    public bool LogShopV2 { get; init; }

    public bool LogContextOffers { get; init; }

    public bool LogQuestPools { get; init; }

    /// <summary>Logs each emoji of a pet, and what it comments on.</summary>
    public bool LogPetEmojies { get; init; }

    /// <summary>Logs the buttons beside each window that opens.</summary>
    public bool LogRightPanel { get; init; }

    /// <summary>Reads design data, texts and patch notes from the files in which they are written, also when the progress is loaded anew.</summary>
    public bool LocalPackages { get; init; }

    public bool SkipTutorial { get; init; }

    /// <summary>
    /// The world map can be opened and travelled on. Players use the flat one: on this the way to the last valley would be open to anybody.
    /// </summary>
    public bool WorldMap { get; init; }

    /// <summary>Takes the place of the seed that is made from the device and the time, so that a run can be repeated.</summary>
    public int? Seed { get; init; }

    /// <summary>
    /// With the same seed, the game goes the same way on each computer: what loads counts its steps in place of the time that they take, and
    /// no thread decides in which frame something is ready.
    /// </summary>
    public bool Repeatable { get; init; }

    /// <summary>How many steps of loading a frame takes when it counts them. At 0 everything loads over as many frames as on the slowest computer.</summary>
    public int LoadingSteps { get; init; } = 500;

    /// <summary>The ad network starts when the first advert is wanted.</summary>
    public bool TestAdsLateInit { get; init; }

    public bool TestEmptyLocation { get; init; }

    /// <summary>Cancelling the question whether to quit hides the HUD, for pictures, and brings it back.</summary>
    public bool HideBattleCanvasBackdoor { get; init; }

    public bool TestBuilderOnAnyLocation { get; init; }

    public bool TestCheapCrafting { get; init; }

    public bool TestFreeCrafting { get; init; }

    public bool TestDataSharing { get; init; }

    public bool TestInfinityHp { get; init; }

    public bool TestSignificantEventSystem { get; init; }

    /// <summary>Characters answer questions with filler, without a server.</summary>
    public bool TestQuestions { get; init; }

    /// <summary>Makes the sign-in that counts as the platform's own.</summary>
    public Func<AbstractSocialService>? TestSignIn { get; init; }

    /// <summary>An offerwall that grants a donut to whoever opens it.</summary>
    public bool TestOfferwall { get; init; }

    /// <summary>Where the installation has come from, unless an attribution service tells.</summary>
    public string TestMediaSource { get; init; } = "";

    /// <summary>"Organic" or "Non-organic", likewise.</summary>
    public string TestAttributionStatus { get; init; } = "";

    /// <summary>Clans, their grounds and their raids need no server.</summary>
    public OfflineClans? OfflineClans { get; init; }

    /// <summary>The connection to the clan server stalls. It may change while the game runs.</summary>
    public bool TestClanConnectionLag { get; set; }

    /// <summary>The player counts as one who has paid.</summary>
    public bool TestPayer { get; init; }

    /// <summary>Each start throws away the progress, as if the player had asked for that.</summary>
    public bool SaveReset { get; init; }

    /// <summary>The server's replies count as those to a removed account.</summary>
    public bool TestUserRemoved { get; init; }

    /// <summary>The server's replies count as those to an expired session.</summary>
    public bool TestSessionExpired { get; init; }

    /// <summary>The game minds whether its window has the focus, as on a phone.</summary>
    public bool TestApplicationFocusInEditor { get; init; }

    /// <summary>A command that may be repeated is, as often as it may, even when it succeeds.</summary>
    public bool TestProtocolRetry { get; init; }

    /// <summary>How often a simulated challenge's request fails, 0 to 1.</summary>
    public double TestProtocolErrorProbability { get; init; } = 0.5;

    /// <summary>Seconds until a simulated challenge's request is answered.</summary>
    public float TestProtocolResponseDelay { get; init; } = 2;

    /// <summary>None: the game is there to be played.</summary>
    public BenchmarkStarter? Benchmark { get; init; }

    /// <summary>Above 0 each blow sounds as if it hit, below 0 as if it missed. It may change while the game runs.</summary>
    public int DebugSound { get; set; }

    /// <summary>Puts panels for developers over the interface.</summary>
    public Action<GameManager>? AddPanels { get; init; }

    /// <summary>The time away is simulated in one go and without a time limit, as a profiler wants it.</summary>
    public bool ProfileAwaySimulation { get; init; }

    /// <summary>The time away is simulated one step a frame and without a time limit, to be watched in a debugger.</summary>
    public bool StepAwaySimulation { get; init; }
}
