using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Knows the survey for the player, and remembers that they were invited to it.</summary>
public sealed class QuestionnaireManager(GameManager manager)
{
    /// <summary>That of the first survey for players who have come so far in the story; none without one.</summary>
    public string? GetLink() => manager.Player is not { BattlepassLevel: var level } ? null
        : manager.References?.Questionnaires.Values.FirstOrDefault(survey => level >= survey.PlayerBpMin && level <= survey.PlayerBpMax)?.Link;

    public void SetQuestionnairePassed() => manager.Player?.IsQuestionnaireShown = true;

    /// <summary>The player may be invited again.</summary>
    public void ClearQuestionnaireStatus() => manager.Player?.IsQuestionnaireShown = false;
}
