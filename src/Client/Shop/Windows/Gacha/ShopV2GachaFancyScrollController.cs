using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>A row of rewards that the player pulls along. The one nearest to the middle is the largest and stands highest.</summary>
public sealed class ShopV2GachaFancyScrollController : HudPart
{
    [Authored] private ScrollView _scrollRect;
    [Authored] private ScrollRectSnapper _snapper;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private GachaRewardCell _itemTemplate;

    /// <summary>Canvas units from the middle at which a reward is smallest.</summary>
    [Authored] private float _centerOffsetThreshold = 420;
    [Authored] private float _minItemSize = 130;
    [Authored] private float _maxItemSize = 260;
    [Authored] private float _maxItemPositionShiftY = 50;

    private InstantiableUiList<GachaRewardCell> _items = null!;
    private int _activeCount;
    private float _restingY;

    /// <param name="rewards">In the order of the row.</param>
    /// <param name="selectedIndex">The one that begins in the middle; -1 for the middle of the row.</param>
    public void Setup(IReadOnlyList<GachaOpenRewardItem> rewards, int selectedIndex)
    {
        _activeCount = rewards.Count;
        _items.Fill(rewards, static (cell, reward) => cell.Show(reward));
        var cells = _items.Take(_activeCount).Select(static cell => cell.Owner).ToList();
        var width = cells[0].Get<LayoutElement>()?.Width;
        _snapper.AddItems(cells);
        cells.ForEach(cell => cell.Get<LayoutElement>()!.Width = width ?? new LayoutSize(_maxItemSize, _maxItemSize, 0));
        _snapper.SnapToItemImmediate(selectedIndex < 0 ? rewards.Count / 2 : selectedIndex);
        _restingY = ((Rect)cells[0].Transform).AnchoredPosition.Y;
        UpdateItems();
    }

    protected override void OnInit() => _items = new(_itemTemplate, _itemsRoot, Manager);

    protected override void OnUpdate() => UpdateItems();

    private void UpdateItems()
    {
        var middle = _scrollRect.Viewport.Area.Center.X;
        for (var i = 0; i < _activeCount; i++)
        {
            var cell = (Rect)_items[i].Transform;
            var away = MathF.Abs(_scrollRect.Viewport.ToLocal(cell.ScreenArea().Center).X - middle);
            var share = Math.Clamp(away / _centerOffsetThreshold, 0, 1);
            cell.LocalScale = new Vector3(float.Lerp(_maxItemSize, _minItemSize, share) / cell.Size.X);
            cell.AnchoredPosition = cell.AnchoredPosition with { Y = _restingY + _maxItemPositionShiftY * (1 - share * share) };
        }
    }
}
