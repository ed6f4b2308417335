using Murvel.Client.Challenges;
using Murvel.Client.Company;
using Murvel.Client.Shop;

namespace Murvel.Client.Core;

/// <content>The managers of what the server keeps. They belong to one game: each gets new ones.</content>
public sealed partial class GameManager
{
    public ServerLine ServerLine { get; private set; } = null!;

    /// <summary>None unless the game runs in a web page.</summary>
    public WebglWsBridge? PageSockets => field ??= Settings.Outside.PageSockets is { } page ? new WebglWsBridge(page) : null;

    public VipsManager VipsManager { get; private set; } = null!;

    public TransactionManager TransactionManager { get; private set; } = null!;

    public TransactionSyncStateListener TransactionSyncStateListener { get; private set; } = null!;

    public GoldShopManager GoldShopManager { get; private set; } = null!;

    public ServerTraderManager ServerTraderManager { get; private set; } = null!;

    public AbstractLadderManager LadderManager { get; private set; } = null!;

    public IClanManager ClanManager { get; private set; } = null!;

    public ClanBuilderManager ClanBuilderManager { get; private set; } = null!;

    public ClanPvPManager ClanPvPManager { get; private set; } = null!;

    /// <summary>None between two games.</summary>
    public ReplayManager? ReplayManager => Parts.Find<ReplayManager>();

    public ComplaintsManager ComplaintsManager { get; private set; } = null!;

    public AbstractAIChatManager AIChatManager { get; private set; } = null!;

    public GiftsManager GiftsManager { get; private set; } = null!;

    public DailyRewardsManager DailyRewardsManager { get; private set; } = null!;

    /// <summary>None between two games.</summary>
    public SaveFailureManager? SaveFailureManager => Parts.Find<SaveFailureManager>();

    public void ResetAndRequireGetWallets(Action? onComplete) => GoldShopManager.ServerWallets.RequestWalletsState(onComplete);

    public void ResetAndRequireSyncVip(Action? onComplete) => VipsManager.RequestVipStates(onComplete);

    /// <summary>Ends the old game's talk with the server, and makes the managers that are needed before there is a player.</summary>
    private void OpenServerLine()
    {
        ServerLine?.Close();
        ServerLine = new ServerLine(this);
        VipsManager = new VipsManager(ServerLine);
        TransactionManager = new TransactionManager(ServerLine, VipsManager);
        TransactionSyncStateListener = new TransactionSyncStateListener(ServerLine, TransactionManager, VipsManager);
        ComplaintsManager = new ComplaintsManager(ServerLine);
        AIChatManager = AIChatFactory.CreateManager(this, ServerLine);
    }
}
