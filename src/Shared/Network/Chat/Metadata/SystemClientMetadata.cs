/*
 * Holds the keys of a command, named with FIELD, and the values for its action key, named with
 * ACTION_VALUE.
 */
namespace Murvel.Shared.Network.Chat;

/// <summary>The words of a moderator's command.</summary>
public static class SystemClientMetadata
{
    public const string ACTION_FIELD = "action";
    public const string ACTION_VALUE_BROADCAST = "broadcast";
    public const string ACTION_VALUE_MUTE = "mute";
    public const string TARGET_FIELD = "id";
    public const string DURATION_FIELD = "duration";
    public const string REASON_FIELD = "reason";
}
