using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

public enum RecipeGroup
{
    All,
    Gear,
    Food,
    Materials,
    Buildings,
}

/// <summary>Tabs over a long grid of recipes, of which each shows one kind. A short grid has none.</summary>
public sealed class RecipeGroupsController : ControllerBase
{
    /// <summary>Recipes that a window shows without much scrolling.</summary>
    private const int ShortList = 20;

    /// <summary>In the order of <see cref="RecipeGroup"/>.</summary>
    [Authored] private Toggle[] _tabs;

    private RecipeGroup _chosen;

    /// <summary>The player has chosen another tab.</summary>
    public event Action? OnChanged;

    public static RecipeGroup GroupOf(RecipeDescription recipe, References references) =>
        references.InventoryStacks.GetValueOrDefault(recipe.ResultId) switch
        {
            null => RecipeGroup.Buildings,
            { UseBehaviour: not null and not BinocularsInventoryItemBehaviourDescription } => RecipeGroup.Food,
            { ToolDescription: null, WeaponDescription: null } item when !item.IsEquipment() => RecipeGroup.Materials,
            _ => RecipeGroup.Gear,
        };

    /// <summary>Offers the groups that the recipes have.</summary>
    /// <returns>Those of the chosen one.</returns>
    public List<RecipeDescription> Choose(IReadOnlyList<RecipeDescription> recipes, References references)
    {
        var groups = recipes.ToLookup(recipe => GroupOf(recipe, references));
        Owner.SetActive(recipes.Count > ShortList && groups.Count > 1);
        if (!Owner.ActiveSelf || !groups.Contains(_chosen))
            ShowAll();
        foreach (var (group, tab) in _tabs.Index())
            tab.Owner.SetActive(group == 0 || groups.Contains((RecipeGroup)group));
        return _chosen == RecipeGroup.All ? [.. recipes] : [.. groups[_chosen]];
    }

    /// <summary>Raises no event.</summary>
    public void ShowAll()
    {
        _chosen = RecipeGroup.All;

        // While the window is shut, a toggle that goes on switches no others off.
        foreach (var (group, tab) in _tabs.Index())
            tab.SetSilently(group == 0);
    }

    protected override void OnCreate()
    {
        foreach (var (group, tab) in _tabs.Index())
        {
            Listen(tab, nameof(Toggle.Changed), (bool isOn) =>
            {
                if (!isOn || _chosen == (RecipeGroup)group)
                    return;
                _chosen = (RecipeGroup)group;
                GameManager.Instance?.SoundManager.PlayClickSound();
                OnChanged?.Invoke();
            });
        }
    }
}
