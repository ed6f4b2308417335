using Murvel.Model.Core;
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>One player's rows, for the length of one transaction.</summary>
/// <param name="Now">Seconds since the Unix epoch.</param>
public sealed record PlayerAccount(Sql Sql, string Uid, double Now, References References)
{
    public Wallet Wallet => new(this);

    public VipTimes Vips => new(this);

    public Deliveries Deliveries => new(this);

    public Purchases Purchases => new(this);

    public WebShop WebShop => new(this);

    /// <summary>Who acts for somebody else may name anybody.</summary>
    public bool Exists => Sql.Value<bool>($"SELECT 1 FROM accounts WHERE uid = {Uid} AND is_removed = 0");

    public ShopPacks Packs => new(this);

    public Gifts Gifts => new(this);
}
