using Murvel.Client.Core;

namespace Murvel.Client.Company;

/// <summary>Chooses what stands for clans in the game.</summary>
public static class ClanManagerFactory
{
    public static IClanManager Create(DevelopmentSettings development) => development.OfflineClans?.CreateClans() ?? new ServerClanManager();
}
