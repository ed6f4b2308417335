using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>The list of articles, of which one is chosen.</summary>
public sealed class NewsArticlesScrollListAdapter : RecyclingList<NewsArticleItemPanelHolder>
{
    /// <summary>Seconds.</summary>
    private const float ScrollTime = 0.1f;

    private readonly List<NewsArticleDescription> _items = [];
    private NewsModel _model = null!;
    private NewsCommonDescription _settings = null!;

    public event Action<NewsArticleDescription>? OnArticleSelected;

    [NotAuthored]
    public NewsArticleDescription? SelectedArticle { get; private set; }

    public SceneObject? SelectedRow => SelectedArticle is { } article ? HolderOf(_items.IndexOf(article))?.Root.Owner : null;

    public void SetItems(GameManager manager, NewsModel model, IEnumerable<NewsArticleDescription> articles)
    {
        (_model, _settings, SelectedArticle) = (model, manager.References!.NewsCommon, null);
        _items.Clear();
        _items.AddRange(articles);
        ResetItems(_items.Count);
    }

    public void SelectArticle(NewsArticleDescription article)
    {
        if (article == SelectedArticle)
            return;
        SelectedArticle = article;
        OnArticleSelected?.Invoke(article);
        if (GamepadManager.Instance is { IsGamepadConnected: true })
            BringToMiddle(_items.IndexOf(article));
        Refresh();
    }

    /// <summary>What is out of sight has to be there at once, for the focus.</summary>
    private void BringToMiddle(int index)
    {
        if (HolderOf(index) is null)
            ScrollTo(index, 0.5f, 0.5f);
        else
            SmoothScrollTo(index, ScrollTime, 0.5f, 0.5f);
    }

    protected override NewsArticleItemPanelHolder CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        holder.Item.OnSelected += SelectArticle;
        return holder;
    }

    protected override void UpdateViewsHolder(NewsArticleItemPanelHolder holder)
    {
        var article = _items[holder.ItemIndex];
        holder.Item.Show(article, _settings.GetIcon(article.ListIconType), _model.IsNotedArticle(article), article == SelectedArticle);
    }
}

public sealed class NewsArticleItemPanelHolder : ViewsHolder
{
    public NewsArticleItemPanel Item => field ??= Root.Owner.Get<NewsArticleItemPanel>()!;
}
