using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Lists what the player has bought on the web site and not received.</summary>
public abstract class GetWebShopCommand(EconomyStore economy, CommandType name) : EconomyCommand(economy, name)
{
    protected override bool ListsDeliveries => true;

    protected override JsonObject Run(PlayerAccount player, CommandRequest request) => Reply.Ok(("transactions", player.WebShop.Describe()));
}

/// <summary>Notes that a client hands over one of those orders.</summary>
public abstract class UseWebShopCommand(EconomyStore economy, CommandType name) : EconomyCommand(economy, name)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        var id = request.Text("transactions", StorePaymentCommand.LongestId);
        return player.WebShop.Use(id)
            ? WithRevision(Reply.Ok(("wallets", player.Wallet.Describe()), ("transactions", new JsonArray(id))), request)
            : throw new CommandException(CommandException.Missing);
    }
}

// Clients ask under the name of the service that runs the web site.

public sealed class GetXsollaWebShopCommand(EconomyStore economy) : GetWebShopCommand(economy, CommandType.get_xsolla_web_shop_transactions);

public sealed class GetAghanimWebShopCommand(EconomyStore economy) : GetWebShopCommand(economy, CommandType.get_aghanim_web_shop_transactions);

public sealed class UseXsollaWebShopCommand(EconomyStore economy) : UseWebShopCommand(economy, CommandType.use_xsolla_web_shop_transactions);

public sealed class UseAghanimWebShopCommand(EconomyStore economy) : UseWebShopCommand(economy, CommandType.use_aghanim_web_shop_transactions);
