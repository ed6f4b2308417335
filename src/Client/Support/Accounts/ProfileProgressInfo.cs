using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Rendering;
using Murvel.Shared.Data;

namespace Murvel.Client.Support;

/// <summary>By what a player tells one progress from another.</summary>
/// <param name="LastSaveTs">Seconds since the Unix epoch.</param>
public readonly record struct ProfileProgressInfo(string Name, int Level, int BattlepassLevel, int Donut, int Gold, double LastSaveTs)
{
    /// <summary>Of a saved profile.</summary>
    public static ProfileProgressInfo Create(ProfileData profile)
    {
        var player = profile.Player;
        return new(
            player.Name?.Value ?? "", player.Character.MobLevel, player.Battlepasses.BattlepassStory.Battlepass.Level, 0,
            player.ServerWallets.Gold, player.LastSaveTs);
    }

    /// <summary>Of the running game.</summary>
    public static ProfileProgressInfo Create(GameManager manager, Player player) => new(
        player.Name, player.Level, player.BattlepassLevel, (int)player.Donut.Amount, manager.GoldShopManager.ServerWallets.GoldAmount, player.LastSaveTs);
}
