/*
 * Passes the Selected event of its items on as its own, so that one subscription also covers items
 * copied later.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>A list that tells which of its items the player chose.</summary>
public sealed class SelectableUiList<T, TSelect>(T prefab, SceneObject itemsRoot, GameManager manager)
    : InstantiableUiList<T>(prefab, itemsRoot, manager) where T : Component, ISelectableUiElement<TSelect>
{
    public event Action<TSelect>? Selected;

    /// <summary>
    /// The base constructor already calls this for items found below the root.
    /// </summary>
    protected override void InitItem(T item, GameManager manager)
    {
        base.InitItem(item, manager);
        item.Selected += OnSelected;
    }

    protected override void DisposeItem(T item)
    {
        // The object outlives its place in the list and would otherwise still report here.
        item.Selected -= OnSelected;
        base.DisposeItem(item);
    }

    private void OnSelected(TSelect value) => Selected?.Invoke(value);
}
