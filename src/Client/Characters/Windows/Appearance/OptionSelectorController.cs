/*
 * Offers a row of options and keeps the index of the chosen one. Both public Setup methods go
 * through the private one, which fills the row and then selects. Select changes the index and the
 * frames silently, for callers that set the choice themselves, while a click or a step goes
 * through OnItemSelected and also raises OnSelected. Init has to run first, as it makes the list
 * that the others use.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>Colours or body parts side by side, of which one is chosen.</summary>
public sealed class OptionSelectorController : ControllerBase
{
    [Authored] private CustomizationOption _itemPrefab;
    [Authored] private SceneObject _itemsRoot;

    private SelectableUiList<CustomizationOption, int> _items = null!;
    /// <summary>
    /// The number of options from the last Setup; it bounds both Select and Step.
    /// </summary>
    private int _count;

    /// <summary>The player has chosen one.</summary>
    public event Action? OnSelected;

    /// <summary>-1 without options.</summary>
    [NotAuthored] public int Index { get; private set; }

    public void Init(GameManager manager)
    {
        _items = new(_itemPrefab, _itemsRoot, manager);
        Listen(_items, nameof(_items.Selected), OnItemSelected);
        Listen(Get<Stepper>(), nameof(Stepper.Stepped), Step);
    }

    /// <param name="defaultIndex">The option that has a mark; -1 for none.</param>
    /// <param name="brightness">Of the patches, since what they tint is darker than the plain colour.</param>
    public void Setup(IReadOnlyList<Color> colors, int index, int defaultIndex, float brightness = 1) =>
        Setup(colors, index, defaultIndex, (item, color) => item.ShowColor(CustomizationOption.Scale(color, brightness)));

    /// <inheritdoc cref="Setup(IReadOnlyList{Color}, int, int, float)"/>
    public void Setup(IReadOnlyList<CustomizationPartDescription> parts, int index, int defaultIndex) =>
        Setup(parts, index, defaultIndex, static (item, part) => item.Image.ShowSprite(part.Icon));

    public void SetInteractable(bool value)
    {
        foreach (var item in _items)
            item.SetInteractable(value);
    }

    public void Select(int index)
    {
        // Holds the index within the options: with five of them, -1 becomes 0 and 7 becomes 4. The
        // upper bound is applied last, so with none the result is -1.
        Index = Math.Min(Math.Max(index, 0), _count - 1);
        for (var i = 0; i < _count; i++)
            _items[i].SetSelected(i == Index);
    }

    private void Setup<T>(IReadOnlyList<T> options, int index, int defaultIndex, Action<CustomizationOption, T> show)
    {
        _count = options.Count;
        // Index pairs each option with its place, which the item later reports as its value when
        // it is clicked.
        _items.Fill(options.Index(), (item, option) =>
        {
            item.Setup(option.Index, isMarked: option.Index == defaultIndex);
            show(item, option.Item);
        });
        // Comes after the filling, since it sets the frame on the items by their index.
        Select(index);
    }

    private void Step(int by)
    {
        // Wraps around at both ends: of five options, a step of -1 from 0 gives (0 - 1 + 5) % 5 =
        // 4, and a step of 1 from 4 gives 0. Adding the count keeps a step back from going below
        // zero, and the check avoids a division by zero.
        if (_count > 0)
            OnItemSelected((Index + by + _count) % _count);
    }

    private void OnItemSelected(int index)
    {
        Select(index);
        OnSelected?.Invoke();
    }
}
