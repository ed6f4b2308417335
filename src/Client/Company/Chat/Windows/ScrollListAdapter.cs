using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>The messages of a channel, the newest at the bottom. A row is as high as its text needs.</summary>
public sealed class ScrollListAdapter : ViewList<ChatMessageController>
{
    /// <summary>As wide as the text of a row; it only measures.</summary>
    [Authored] private Text _ruler;

    /// <summary>Of a row, besides its text.</summary>
    [Authored] private float _frameHeight = 44;

    /// <summary>Of the ruler, when the rows were measured.</summary>
    private float _measuredWidth;

    public event Action<ChatMessageViewState>? OnSelected;

    public event Action<ChatMessageViewState>? OnSenderSelected;

    public List<ChatMessageViewState> Data { get; } = [];

    private float RulerWidth => ((Rect)_ruler.Transform).Size.X;

    private float DistanceToEnd => Math.Max(0, Content!.Size.Y - Viewport.Size.Y - Content.AnchoredPosition.Y);

    /// <param name="toEnd">Shows the newest; else the reader stays at what was seen, though older messages came above it.</param>
    public void SetItems(IEnumerable<ChatMessageViewState> items, bool toEnd)
    {
        var distance = toEnd ? 0 : DistanceToEnd;
        Data.Clear();
        Data.AddRange(items);
        Show(distance);
    }

    /// <summary>The list stays as far from its end as it was.</summary>
    public void InsertOneAtEnd(ChatMessageViewState item)
    {
        var distance = DistanceToEnd;
        Data.Add(item);
        Show(distance);
    }

    /// <inheritdoc cref="InsertOneAtEnd"/>
    public void RemoveOneFromStart()
    {
        var distance = DistanceToEnd;
        Data.RemoveAt(0);
        Show(distance);
    }

    protected override ItemViewsHolder<ChatMessageController> CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        holder.Item.OnSelected += viewState =>
        {
            OnSelected?.Invoke(viewState);
            BringToViewCurrentGamepadSelection(holder.ItemIndex);
        };
        holder.Item.OnSenderSelected += viewState => OnSenderSelected?.Invoke(viewState);
        return holder;
    }

    protected override void UpdateViewsHolder(ItemViewsHolder<ChatMessageController> holder) =>
        holder.Item.RefreshModel(Data[holder.ItemIndex]);

    protected override void CollectItemsSizes(ItemSizes sizes)
    {
        for (var i = 0; i < Data.Count; i++)
        {
            _ruler.SetLocalizedText(Data[i].GetText(null));
            sizes[i] = _frameHeight + ((ILayoutElement)_ruler).LayoutHeight.Preferred;
        }

        (_ruler.Value, _measuredWidth) = ("", RulerWidth);
    }

    /// <summary>In a wider window the texts take fewer lines.</summary>
    protected override void OnLateUpdate()
    {
        if (Data.Count > 0 && RulerWidth != _measuredWidth)
            Show(DistanceToEnd);
        base.OnLateUpdate();
    }

    private void Show(float distanceToEnd)
    {
        ResetItems(Data.Count, keepPosition: true);
        MoveContent(new Vector2(Content!.AnchoredPosition.X, Math.Max(0, Content.Size.Y - Viewport.Size.Y - distanceToEnd)));
    }
}
