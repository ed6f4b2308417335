using System.Collections;
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Lets the player pick one of several texts.</summary>
[TypeKey<DialogController>("option_select")]
public sealed class OptionSelectDialogController : ModalDialogController
{
    [Authored] private DropDownItem _itemPrefab;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private ScrollView _scroll;

    /// <summary>In canvas units. A longer list scrolls.</summary>
    [Authored] private float _maxHeight = 720;

    private readonly List<DropDownItem> _items = [];
    private Action<int>? _callback;

    /// <param name="items">Ready texts.</param>
    /// <param name="selectedIndex">Marked as the present choice; one outside the list marks none.</param>
    /// <param name="callback">Receives the chosen index. Closing the window without a choice doesn't call it.</param>
    public void Show(IReadOnlyList<string> items, int selectedIndex, Action<int>? callback)
    {
        _callback = callback;
        foreach (var old in _items)
        {
            // Gone at the end of the frame, and until then out of the layout.
            old.Owner.SetActive(false);
            old.Owner.Destroy();
        }
        _items.Clear();
        foreach (var (index, text) in items.Index())
        {
            var item = _itemPrefab.Owner.Copy(_itemsRoot).Get<DropDownItem>()!;
            item.Setup(text, index, index == selectedIndex, OnItemClick);
            _items.Add(item);
        }
        Show();
        FitHeight();
        Run(SelectCurrent(selectedIndex));
    }

    protected override void OnInit()
    {
    }

    protected override void OnDispose()
    {
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _callback = null;

    private void OnItemClick(int index)
    {
        _callback?.Invoke(index);
        Hide();
    }

    private void FitHeight()
    {
        Stage.Ui.RebuildAll();
        var height = Math.Min(_scroll.Content!.Size.Y, _maxHeight);
        _scroll.Get<LayoutElement>()!.Height = new LayoutSize(height, height, 0);
        _scroll.NormalizedPosition = Vector2.UnitY;
    }

    private IEnumerator SelectCurrent(int index)
    {
        yield return Wait.FrameEnd;
        if (IsShow && _items.ElementAtOrDefault(index) is { } current)
            Stage.Ui.Select(current.Owner);
    }
}
