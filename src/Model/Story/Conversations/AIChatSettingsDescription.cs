using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Which characters answer the player's own questions, and within what limits.</summary>
public sealed class AIChatSettingsDescription
{
    private readonly Dictionary<string, AIChatAvatarInfo> _avatarsInfo = [];

    public AIChatSettingsDescription(RawNode node)
    {
        RequestTextLimit = node.GetInt("request_text_limit");
        ResponseTextLimit = node.GetInt("response_text_limit");
        FirstRequestExpireSeconds = node.GetInt("first_request_expire_seconds");
        foreach (var info in node.GetNodeList("avatars_info").Select(entry => new AIChatAvatarInfo(entry)))
            _avatarsInfo[info.AvatarViewId] = info;
    }

    /// <summary>Characters, as is <see cref="ResponseTextLimit"/>.</summary>
    public int RequestTextLimit { get; }

    public int ResponseTextLimit { get; }

    /// <summary>After this long without a question the player is greeted as a stranger again.</summary>
    public int FirstRequestExpireSeconds { get; }

    public AIChatAvatarInfo? GetAvatarInfo(string avatarId) => _avatarsInfo.GetValueOrDefault(avatarId);
}
