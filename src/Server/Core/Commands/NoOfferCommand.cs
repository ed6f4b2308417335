/*
 * Answers the two offer commands with the fixed result "no offer", without reading the request;
 * each sealed class only hands its command type to the shared base.
 */
using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>These offers cost real money, and this server sells nothing.</summary>
public abstract class NoOfferCommand(CommandType name) : ICommand
{
    public CommandType Name => name;

    public Task<JsonObject> RunAsync(CommandRequest request) => Task.FromResult(Reply.Result("no offer"));
}

public sealed class GetAdsOfferCommand() : NoOfferCommand(CommandType.get_ads_offer);

public sealed class GetShopOfferCommand() : NoOfferCommand(CommandType.get_shop_offer);
