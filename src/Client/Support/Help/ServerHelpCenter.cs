/*
 * Fetches help categories, sections and pages of articles as JSON from the CDN folder of one
 * language. The three public methods only choose the end of the address and the JSON type. Ask
 * sends the request, Read turns the text into an object, and the caller's callback gets the list
 * out of it, or null when the request or the parsing fails.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Stages;
using Murvel.Shared.Authoring;
using Murvel.Shared.Network.Analytics;

namespace Murvel.Client.Support;

/// <summary>The articles of the game server in one language.</summary>
public sealed class ServerHelpCenter(GameManager manager, Language language) : IHelpCenterProvider
{
    private string Address => $"{manager.ServerConfig.CdnUrl}/help/{language.Name}/";

    public void GetCategories(Action<IReadOnlyList<HelpCategory>?> onCategories) =>
        Ask("categories", HelpJson.Default.HelpAnswerHelpCategory, answer => onCategories(answer?.List));

    public void GetSections(Action<IReadOnlyList<HelpSection>?> onSections) => Ask("sections", HelpJson.Default.HelpAnswerHelpSection, answer => onSections(answer?.List));

    /// <summary>
    /// Another page is reported only if NextPage is a non-empty string. For a null answer the
    /// comparison with 0 is false, so a failure reports no further page.
    /// </summary>
    public void GetArticles(int page, Action<IReadOnlyList<HelpArticle>?, bool> onArticles) => Ask(
        "articles/" + page.ToString(CultureInfo.InvariantCulture), HelpJson.Default.HelpAnswerHelpArticle,
        answer => onArticles(answer?.List, answer?.NextPage?.Length > 0));

    private void Ask<T>(string what, JsonTypeInfo<T> type, Action<T?> onAnswer)
        where T : class
    {
        // Lets the first answer through and drops a second: once a text has been handed on, a
        // later null from the other callback changes nothing.
        var isAnswered = false;
        manager.RequestManager.SendGetWWWTextRequest(Address + what, text => Answer(Read(text, type)), _ => Answer(null));

        // Both callbacks run, whatever happens.
        void Answer(T? answer)
        {
            if (!isAnswered)
                onAnswer(answer);
            isAnswered = true;
        }
    }

    /// <summary>
    /// Empty text gives null without a log entry; malformed JSON gives null and a warning.
    /// </summary>
    private T? Read<T>(string text, JsonTypeInfo<T> type)
        where T : class
    {
        try
        {
            return text.Length == 0 ? null : JsonSerializer.Deserialize(text, type);
        }
        catch (JsonException e)
        {
            manager.Stage.Log.Warning("the help centre's answer can't be read: " + e.Message);
            return null;
        }
    }
}
