using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Cells of tokens, by element and then by rarity, with the gold last.</summary>
public sealed class MasteryTokenList : ControllerBase
{
    [Authored] private MasteryTokenItemView _itemPrefab;

    private InstantiableUiList<MasteryTokenItemView>? _items;

    /// <param name="manager">The game.</param>
    /// <param name="tokens">With their amounts.</param>
    /// <param name="gold">0 for none.</param>
    /// <param name="isCost">What the player can't pay is marked.</param>
    public void Show(GameManager manager, IEnumerable<KeyValuePair<MasteryTokenDescription, int>> tokens, int gold = 0, bool isCost = false)
    {
        var world = manager.RunningWorld;
        var sorted = tokens.OrderBy(static entry => entry.Key.Element.View.MasteryTreeSortingOrder)
            .ThenBy(entry => world.References.MasteringSystem.RarityOrder[entry.Key.Rarity]).ToList();
        _items ??= new(_itemPrefab, Owner, manager);
        _items.Fill(sorted, (item, entry) =>
            item.Show(entry.Key, entry.Value, !isCost || world.Player.MasteryTokens.CanWithdraw(entry.Key, entry.Value)));
        if (gold <= 0)
            return;

        _items.PreparePrefabsCountIfNeeded(sorted.Count + 1);
        _items[sorted.Count].ShowGold(gold, !isCost || world.ServerWallets.GoldAmount >= gold);
    }
}
