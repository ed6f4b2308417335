/*
 * Gathers icons and tooltip rows from a list of items, each of which watches one condition or kind
 * of condition. A change in any of them sets a shared flag, and OnLateUpdate then rebuilds the
 * whole row through Refresh. The tooltip is built separately, on demand, and adds the spirit
 * cave's abilities, whose bar is started and disposed from here.
 */
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A row of icons for the conditions that the player is in, and one tooltip that explains them all.</summary>
public sealed class StatusBarController : BattleHudPart, ITooltipInfoProvider
{
    /// <summary>The types of status effects whose slots the bar tells of.</summary>
    private static readonly string[] ShownEffects =
    [
        "damage_over_time", "knockdown", "slowdown", "burn_damage_over_time", "poison_damage_over_time", "stun", "reduce_defence",
        "reduce_damage", "miss", "speedup", "increase_defence", "increase_damage",
    ];

    private readonly Subscriptions _events = new();
    private readonly List<StatusIcon> _icons = [];
    private readonly List<StatusBarItemView> _views = [];

    [Authored] private StatusBarItemView _prefab;
    [Authored] private SceneObject _root;
    [Authored] private SpiritCaveAbilitiesStatusBar _abilities;

    private StatusBarItem[] _items = [];
    private bool _isStale;

    public IReadOnlyList<StatusIcon> Icons => _icons;

    /// <summary>None when there is nothing to tell.</summary>
    public ITooltipModel? GetTooltipModel()
    {
        // Built anew on each call from the items' present state, so it doesn't wait for a stale
        // row to be redrawn.
        var model = new StatusBarTooltipModel();
        foreach (var item in _items)
            item.GetTooltipItems(model.Items);
        _abilities.GetTooltipItems(model.SpiritCaveAbilities);
        model.SortItems();
        return model.Items.Count + model.SpiritCaveAbilities.Count > 0 ? model : null;
    }

    protected override void OnInit()
    {
        // The digestion's debuffs are read once, here, and get an item each.
        _items =
        [
            new VipStatusBarItem(World), .. Hero.Digestion.Debuffs.Select(debuff => new FoodDebuffStatusBarItem(debuff, World)),
            new FoodBuffStatusBarItem(World), new TemperatureDebuffStatusBarItem(World), new RegenerationStatusBarItem(World),
            new DrunkStatusBarItem(World), new MosquitoStatusBarItem(World),
            .. ShownEffects.Select(type => new StatusEffectStatusBarItem(World.References.StatusEffectTypes[type], World)),
        ];
        // The callback just sets the flag: five changes in a frame lead to one Refresh, not five.
        foreach (var item in _items)
            item.Subscribe(_events, () => _isStale = true);
        _abilities.Init(Manager, Battle);
        Refresh();
    }

    protected override void OnDispose()
    {
        // Ends the subscriptions before the items are dropped, so that no event marks a disposed
        // bar as stale.
        _events.End();
        (_items, _isStale) = ([], false);
        _abilities.Dispose();
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            Refresh();
    }

    private void Refresh()
    {
        _isStale = false;
        // Items append to the list, so without this the old icons would pile up with each refresh.
        _icons.Clear();
        foreach (var item in _items)
            item.AddIcons(_icons);
        // Lower orders come first. List.Sort isn't stable, so icons with equal orders may come in
        // either sequence.
        _icons.Sort(static (a, b) => a.View.Order.CompareTo(b.View.Order));
        // The views must match the icons in number before the loop, which pairs them by index.
        _views.PreparePrefabsCountIfNeeded(_icons.Count, _prefab, _root);
        for (var i = 0; i < _icons.Count; i++)
            _views[i].Setup(_icons[i].View, _icons[i].Counter, _icons[i].IsFading);
    }
}
