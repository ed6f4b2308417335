using Murvel.Model.Challenges;

namespace Murvel.Client.Challenges;

/// <summary>The result of a run in the arena.</summary>
/// <param name="Title">A term.</param>
/// <param name="TotalTime">Whole seconds.</param>
public abstract record CanyonChallengeFinishDialogContext(string Title, LadderModel Ladder, int Score, int TotalTime);

/// <param name="NumberEmblem">The wave that was reached.</param>
public sealed record BeforeQualificationContext(LadderModel Ladder, int NumberEmblem, int Score, int TotalTime)
    : CanyonChallengeFinishDialogContext("ui_arena_window_finish_header_1", Ladder, Score, TotalTime);

public sealed record NowQualifiedContext(LadderModel Ladder, int Score, int TotalTime)
    : CanyonChallengeFinishDialogContext("ui_arena_window_finish_header_2", Ladder, Score, TotalTime);

public sealed record RatingContext(LadderModel Ladder, int Score, int TotalTime)
    : CanyonChallengeFinishDialogContext("ui_arena_window_finish_header_1", Ladder, Score, TotalTime);
