/*
 * Provides the server's trader table and vip record, each built on first read and kept.
 */
using Murvel.Model.Shop;

namespace Murvel.Model.Core;

/// <content>What only the server reads.</content>
public sealed partial class References
{
    public Descriptions<ServerTraderDescription> ServerTraders => field ??= CreateDescriptions<ServerTraderDescription>("server_traders");

    public ServerVipDescription ServerVip => field ??= Record<ServerVipDescription>("server_vip");
}
