/*
 * Builds one tab model for each tab that the references list, keeps them in that order, and ties
 * each to its saved data. When any tab is watched the event is passed on, so a listener subscribes
 * only here.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>The state of all tabs.</summary>
public sealed class ShopV2TabsModel
{
    private readonly OrderedDictionary<string, ShopV2TabModel> _tabs = [];

    public ShopV2TabsModel(Dictionary<string, ShopV2TabData> data, World world)
    {
        foreach (var (id, description) in world.References.ShopV2Tabs)
        {
            _tabs[id] = new ShopV2TabModel(description, data.GetOrCreate(id), world);
            _tabs[id].Watch.OnWatched += () => OnWatched?.Invoke();
        }
        // Runs after the loop, when _tabs has all known ids, so that only the saved tabs without a
        // description are dropped.
        data.RemoveWhere(id => !_tabs.ContainsKey(id));
    }

    public event Action? OnWatched;

    public ShopV2TabModel? GetTab(string tabId) => _tabs.GetValueOrDefault(tabId);

    public List<ShopV2TabModel> GetActualTabs(bool includingDisabled) =>
        [.. _tabs.Values.Where(tab => tab.CheckIsVisible(includingDisabled))];
}
