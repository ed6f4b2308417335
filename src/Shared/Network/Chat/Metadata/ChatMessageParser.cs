/*
 * Turns the JSON of a message into metadata objects, and finds mentions and broadcast marks in its
 * text. The three metadata readers share Parse, which logs broken JSON and gives null, and each
 * decides what its caller gets instead. For mentions, BreakMentionedByTokens cuts the text with
 * FindMentionEndPos, and BreakMention splits one such piece into name and hash. The methods keep
 * no state between calls.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Murvel.Shared.Diagnostics;

namespace Murvel.Shared.Network.Chat;

/// <summary>Reads what messages carry besides their text, and the marks in the text: "@name#1234" and "@all".</summary>
public static class ChatMessageParser
{
    private const int HashDigits = 4;

    /// <summary>None for a blank text, and for one that is no JSON. Else no part of it is missing.</summary>
    public static ChatMessageMetadata? ParseServerChatMessageMetadata(string? json)
    {
        if (Parse(json, ChatJson.Default.ChatMessageMetadata, "server") is not { } metadata)
            return null;

        // Filling the gaps spares callers the null checks. It also means that IsEmpty is false for
        // the result, since AssaultData and DivisionData are now set.
        metadata.FormattedMessageArgs ??= [];
        metadata.AssaultData ??= new AssaultChatData();
        metadata.AssaultData.TransferredResource ??= new TransferredResourceData();
        metadata.DivisionData ??= new ClanDivisionChatData();
        metadata.AchievementData ??= [];
        return metadata;
    }

    /// <summary>
    /// Blank or broken JSON, and the JSON word null, give a new object with its default values.
    /// </summary>
    public static SystemServerMetadata ParseSystemServerMetadataJson(string? json) => Parse(json, ChatJson.Default.SystemServerMetadata, "system") ?? new();

    public static PublicClientMetadata ParsePublicClientMetadataJson(string? json) => Parse(json, ChatJson.Default.PublicClientMetadata, "public") ?? new();

    public static string FormatMention(string name, string hash) => $"@{name}#{hash}";

    /// <summary>Two empty texts if it is none.</summary>
    public static (string Name, string Hash) BreakMention(string mention)
    {
        var hash = mention.IndexOf('#');
        return hash < 2 || hash > mention.Length - HashDigits - 1 ? ("", "") : (mention[1..hash], mention.Substring(hash + 1, HashDigits));
    }

    /// <summary>The mentions, each after the text before it, which may be empty.</summary>
    public static List<string> BreakMentionedByTokens(string text)
    {
        var (pieces, from) = (new List<string>(), 0);
        for (var at = text.IndexOf('@'); at >= 0; at = text.IndexOf('@', at))
        {
            var end = FindMentionEndPos(text, at);
            if (end < 0)
            {
                at++;
                continue;
            }

            pieces.Add(text[from..at]);
            pieces.Add(text[at..end]);
            at = from = end;
        }

        if (from < text.Length)
            pieces.Add(text[from..]);
        return pieces;
    }

    /// <summary>Where everybody is called; -1 for nowhere.</summary>
    public static int FindBroadcastTag(string text)
    {
        const string token = ChatConstants.BroadcastToken;
        var at = text.IndexOf(token, StringComparison.Ordinal);
        while (at >= 0 && at + token.Length < text.Length && !" !,.".Contains(text[at + token.Length]))
            at = text.IndexOf(token, at + token.Length, StringComparison.Ordinal);
        return at;
    }

    /// <summary>
    /// Cuts at the first mark only. The outer two of the three pieces may be empty.
    /// </summary>
    public static List<string> BreakBroadcastByTokens(string text) => FindBroadcastTag(text) is >= 0 and var at
        ? [text[..at], ChatConstants.BroadcastToken, text[(at + ChatConstants.BroadcastToken.Length)..]]
        : [text];

    private static T? Parse<T>(string? json, JsonTypeInfo<T> type, string kind) where T : class
    {
        if (string.IsNullOrWhiteSpace(json))
            return null;

        try
        {
            return JsonSerializer.Deserialize(json, type);
        }
        catch (JsonException e)
        {
            GameLog.Warning($"[ChatMessage] Failed to parse {kind} message metadata: {json}\n{e.Message}");
            return null;
        }
    }

    /// <summary>-1 if no mention begins there.</summary>
    private static int FindMentionEndPos(string text, int at)
    {
        if (at + 1 >= text.Length || text[at + 1] is ' ' or '#' or '@')
            return -1;

        var hash = text.AsSpan(at + 2).IndexOfAny(' ', '@', '#') + at + 2;
        var end = hash + HashDigits + 1;
        return hash >= at + 2 && text[hash] == '#' && end <= text.Length && !text.AsSpan(hash + 1, HashDigits).ContainsAnyExceptInRange('0', '9')
            ? end
            : -1;
    }
}
