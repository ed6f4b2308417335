using Murvel.Model.Story;

namespace Murvel.Client.Company;

/// <summary>Puts the player's questions to characters, once, and tells of each failure with a null.</summary>
public abstract class AbstractAIChatManager
{
    public abstract void GetLimitsRequest(Action<AIChatLimits?> onEnd);

    /// <param name="avatarId">Whom the player asks.</param>
    /// <param name="gender">The asking character's, as is <paramref name="nick"/>.</param>
    /// <param name="locale">The language to answer in: its two letters.</param>
    public abstract void GetGptAnswerRequest(
        string avatarId, string gender, string locale, string nick, string text, Action<AIChatResponse?> onEnd);
}
