using System.Text.RegularExpressions;
using Murvel.Platform.Diagnostics;

namespace Murvel.Client.Core;

/// <summary>The game's log for all that talks to servers: no uid, key, session token or whole save gets through.</summary>
public sealed partial class MaskedLog(Log log, IGameSession session)
{
    private const int LongestValue = 32;

    private static readonly HashSet<string> SecretFields =
    [
        "uid", "auth", "token", RequestManager.SessionTokenField, "uid_local", "uid_remote", "uid_history", "social_uid", "social_auth_key",
        "payload", "salt", "access_token",
    ];

    /// <summary>Also those of earlier accounts: a request of theirs may still be on its way.</summary>
    private readonly HashSet<string> _secrets = [];

    public void Info(string text) => log.Info(Clean(text));

    public void Warning(string text) => log.Warning(Clean(text));

    public void Error(string text) => log.Error(Clean(text));

    public void Exception(Exception error)
    {
        var text = error.ToString();
        var cleaned = Clean(text);
        if (cleaned == text)
            log.Exception(error);
        else
            log.Error(cleaned);
    }

    /// <summary>Adds the secrets of an account that isn't the session's.</summary>
    public void Hide(params ReadOnlySpan<string> secrets)
    {
        foreach (var secret in secrets)
        {
            if (secret.Length > 0)
                _secrets.Add(secret);
        }
    }

    /// <summary>A reply's text, fit to be logged: it may bring new secrets, or a save that holds some.</summary>
    public static string DescribeReply(string text) => JsonField().Replace(text, field =>
    {
        var (key, value) = (field.Groups["key"].Value, field.Groups["value"].Value);
        return $"\"{key}\":\"{(SecretFields.Contains(key) ? "..." : Shorten(value))}\"";
    });

    /// <summary>The fields of a request as "key=value", without the secret ones.</summary>
    public static string DescribeFields(IReadOnlyDictionary<string, string?> fields) => string.Join(
        ",",
        fields.Where(field => !SecretFields.Contains(field.Key)).Select(field => $"{field.Key}={Shorten(field.Value ?? "null")}"));

    /// <summary>The text without the secrets.</summary>
    public string Clean(string text)
    {
        Hide(session.PlayerUid, session.PlayerAuth, session.SessionToken);
        return _secrets.Aggregate(text, (cleaned, secret) => cleaned.Replace(secret, string.Empty));
    }

    private static string Shorten(string value) => value.Length > LongestValue ? value[..LongestValue] + "..." : value;

    [GeneratedRegex("""
        "(?<key>\w+)"\s*:\s*"(?<value>(?>[^"\\]+|\\.)*)(?:"|\\?$)
        """)]
    private static partial Regex JsonField();
}
