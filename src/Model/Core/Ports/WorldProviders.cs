using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Support;

namespace Murvel.Model.Core;

/// <summary>
/// The ports through which models reach the client, which they never call themselves. Until the client installs its own, each
/// does nothing.
/// </summary>
public sealed class WorldProviders
{
    public WorldProviders() => Free();

    /// <summary>
    /// The null! only quiets the compiler, which doesn't look into Free when it checks the
    /// constructor; no property is still null once the constructor is done.
    /// </summary>
    public AdsProvider Ads { get; set; } = null!;

    public LocalizationProvider Localization { get; set; } = null!;

    public AnalyticsProvider Analytics { get; set; } = null!;

    public PaymentsProvider Payments { get; set; } = null!;

    public ShopV2PaymentFactoryProvider ShopV2PaymentFactory { get; set; } = null!;

    public DialogsProvider Dialogs { get; set; } = null!;

    public DebugProvider Debug { get; set; } = null!;

    public TutorialProvider Tutorial { get; set; } = null!;

    public PathfindingProvider Pathfinding { get; set; } = null!;

    public PhysicsProvider Physics { get; set; } = null!;

    public TransactionsProvider Transactions { get; set; } = null!;

    public QualitySettingsProvider QualitySettings { get; set; } = null!;

    public BuilderConsoleProvider BuilderConsole { get; set; } = null!;

    public SpatialPartitioningProvider SpatialPartitioning { get; set; } = null!;

    /// <summary>Lets go of the client's ports.</summary>
    public void Free()
    {
        // A property added above needs its line here too, or it stays null until a client sets it.
        Ads = new DummyAdsProvider();
        Localization = new DummyLocalizationProvider();
        Analytics = new DummyAnalyticsProvider();
        Payments = new DummyPaymentsProvider();
        Dialogs = new DummyDialogsProvider();
        Debug = new DummyDebugProvider();
        Tutorial = new DummyTutorialProvider();
        Pathfinding = new DummyPathfindingProvider();
        Physics = new DummyPhysicsProvider();
        Transactions = new DummyTransactionsProvider();
        QualitySettings = new DummyQualitySettingsProvider();
        BuilderConsole = new DummyBuilderConsoleProvider();
        ShopV2PaymentFactory = new DummyShopV2PaymentFactoryProvider();
        // Unlike the others, this port has no dummy class: its base class is created directly.
        SpatialPartitioning = new SpatialPartitioningProvider();
    }
}
