/*
 * Joins the settings of a top-up offer with the player's wallet and the clock, and builds its
 * rungs. The rungs read Currency through a callback, and their state changes come out as
 * OnChanged.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>The player's way up the ladder of one top-up offer.</summary>
public sealed class TopUpOfferModel
{
    private readonly TopUpOfferDescription _description;
    private readonly PlayerTransactionsModel _wallets;
    private readonly World _world;

    public TopUpOfferModel(TopUpOfferDescription description, TopUpOfferData data, PlayerTransactionsModel wallets, World world)
    {
        (_description, _wallets, _world) = (description, wallets, world);
        // The fields must be set before this, because each rung calls back for Currency while it
        // is being built. Sorting puts the lowest Order first.
        Items =
            [.. description.Items.OrderBy(item => item.Order).Select(item => new TopUpOfferItemModel(item, data, () => Currency, world))];
        foreach (var item in Items)
            item.OnStateChanged += _ => OnChanged?.Invoke();
    }

    public event Action? OnChanged;

    public IReadOnlyList<TopUpOfferItemModel> Items { get; }

    /// <summary>All that was ever earned.</summary>
    public int Currency => _wallets.GetWalletTotalEarn(_description.CurrencyId);

    public int CurrencyLimit => _description.CurrencyLimit;
    public double EndTs => _description.EndTs.Generate(_world.Player, _world);
    /// <summary>
    /// Both ends belong to the window.
    /// </summary>
    public bool IsActive => _description.StartTs.Generate(_world.Player, _world) <= _world.TsNow.Now && _world.TsNow.Now <= EndTs;
    /// <summary>
    /// The level must be exceeded, not met: with MinViewLevel 5 the offer shows from level 6.
    /// </summary>
    public bool IsViewActive => _description.MinViewLevel < _world.Player.BattlepassLevel && IsActive;

    public TopUpOfferDescription GetDescription() => _description;

    public void Recalculate()
    {
        // OnChanged can fire once for each rung whose state changes, so one pass may raise it
        // several times.
        foreach (var item in Items)
            item.Recalculate();
    }
}
