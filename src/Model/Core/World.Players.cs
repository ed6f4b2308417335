using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Model.Support;

namespace Murvel.Model.Core;

/// <content>The player's models that the world holds itself.</content>
public sealed partial class World
{
    public TutorialModel Tutorial { get; private set; } = null!;

    public PreregisterModel Preregister { get; private set; } = null!;

    public StatisticModel Statistic { get; private set; } = null!;

    public DeathScreenModel DeathScreen { get; private set; } = null!;

    /// <summary>The client installs it after the world is created.</summary>
    public ServerWalletsModel ServerWallets { get; private set; } = null!;

    public void SetServerWallets(ServerWalletsModel serverWallets) => ServerWallets = serverWallets;
}
