using System.Text.RegularExpressions;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Fetches the news in the player's language when their revision changes, and keeps a copy for each language.</summary>
public sealed partial class NewsManager(GameManager manager, World world) : IGamePart
{
    private const string RevisionKey = "revision";
    private const string ArticlesKey = "articles";

    private readonly NewsModel _model = world.Player.News;
    private readonly NewsCommonDescription _description = world.References.NewsCommon;
    private double _lastRequestTime;

    /// <summary>The last request got no news, so nobody should wait for any.</summary>
    public event Action? OnFailed;

    public bool HasFailed { get; private set; }

    private static string LanguageName => Translator.CurrentLanguage.Name.ToLowerInvariant().Replace(' ', '_');

    [GeneratedRegex(@"^[\w.-]{1,32}$")]
    private static partial Regex RevisionPattern { get; }

    private NewsArticleParams Now => new(manager.TsNow.Now, manager.Settings.BuildVersion, manager.Settings.BuildNumber);

    public void UpdateNews()
    {
        if (!_description.IsEnabled)
            return;
        _model.UpdateActualArticles(Now);
        if (manager.TsNow.Now - _lastRequestTime <= _description.RequestInterval && LanguageName == _model.Language)
            return;
        (_lastRequestTime, HasFailed) = (manager.TsNow.Now, false);
        manager.RequestManager.SendGetWWWTextRequest(
            manager.ServerConfig.RevisionUrl + "revision/news-json-cdn/0", OnRevision,
            error => OnRequestEnded("News revision request", error));
    }

    /// <summary>Opens the first unread article that asks for it, unless a window is open.</summary>
    public void AfterLoadingScreenVanishes()
    {
        if (!manager.DialogsManager.HasDialogs && _model.ActualArticles.FirstOrDefault(IsForced) is { } article)
            manager.DialogsManager.ShowFullscreenDialog(new NewsDialogContext(article.Id));
    }

    private bool IsForced(NewsArticleDescription article) => article.ForceShow && !_model.IsNotedArticle(article);

    private string FileName(string language) => _description.NewsNameFormat.SafeFormat(language);

    private string CachePath(string language) => Path.Combine(manager.Stage.Folders.Persistent, "news", FileName(language));

    private void OnRevision(string answer)
    {
        var (revision, language) = (answer.Trim(), LanguageName);
        if (!RevisionPattern.IsMatch(revision) || !revision.Any(char.IsAsciiHexDigitLower))
        {
            Fail(revision.Length == 0
                ? "News revision request ended with empty response"
                : $"News revision request ended with invalid revision {revision}");
            return;
        }

        // Copies serve the other languages of a revision that this run has fetched.
        if (revision == _model.Revision && (language == _model.Language || TakeFromCache(revision, language)))
            return;
        manager.RequestManager.SendGetWWWTextRequest(
            $"{manager.ServerConfig.CdnUrl}/{_description.NewsCdnDir}/{FileName(language)}?revision={revision}",
            text => OnDocument(revision, language, text),
            error => OnRequestEnded("News request", error));
    }

    private void OnDocument(string revision, string language, string text)
    {
        var articles = JSONUtil.ReadJsonText(text);
        if (!Take(revision, language, articles))
        {
            Fail(text.Length == 0 ? "News request ended with empty response" : "News request ended with empty json");
            return;
        }

        var path = CachePath(language);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            JSONUtil.SaveJSON(
                new RawNode { [RevisionKey] = revision, ["language"] = language, [ArticlesKey] = articles }, path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            manager.Stage.Log.Error($"Failed to write news cache file {path}: {error.Message}");
        }
    }

    private bool TakeFromCache(string revision, string language)
    {
        try
        {
            var path = CachePath(language);
            return File.Exists(path) && JSONUtil.ReadJsonFile(path) is var copy && copy.GetString(RevisionKey) == revision
                && Take(revision, language, copy.GetNode(ArticlesKey));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private bool Take(string revision, string language, RawNode articles)
    {
        NewsDescription news;
        try
        {
            news = new NewsDescription(revision, language, articles);
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            // Whatever the content server sent, it must not end the game.
            manager.Stage.Log.Error($"The news can't be read: {error.Message}");
            return false;
        }

        if (news.Articles.Count > 0)
            _model.UpdateCurrentArticlesFromServer(news, Now);
        return news.Articles.Count > 0;
    }

    private void OnRequestEnded(string request, string error)
    {
        if (error.Length > 0)
            Fail($"{request} error: {error}");
    }

    private void Fail(string reason)
    {
        manager.Stage.Log.Error(reason);
        HasFailed = true;
        OnFailed?.Invoke();
    }
}
