/*
 * Stands in for the server by keeping its own question counters and calling back after a delay.
 * GetLimitsRequest starts and renews the mock day, and GetGptAnswerRequest checks the counters,
 * raises them and makes up an answer. Both hand out the limits as they are when the callback runs.
 */
using Murvel.Client.Core;
using Murvel.Model.Story;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Company;

/// <summary>Answers with filler of any length, for tests and for work on the window. Its few questions are soon used up.</summary>
public sealed class MockAIChatManager(GameManager manager, Random random) : AbstractAIChatManager
{
    public const int MockTotalLimit = 12;
    public const int MockDailyLimit = 5;

    /// <summary>Seconds.</summary>
    public const double MockDay = 240;

    /// <summary>
    /// Applies before the cut to whole sentences, so an answer can be shorter.
    /// </summary>
    private const int MinMockTextLength = 150;

    private const string MockText =
        "Lorem ipsum dolor sit amet, consectetur adipiscing elit. Proin elit eros, blandit tristique quam at, fermentum sollicitudin massa. "
        + "Vestibulum mattis urna sed tempor tincidunt. In scelerisque justo felis, eleifend semper lectus blandit vulputate. Nam ut lectus "
        + "facilisis, dictum neque maximus, porta mauris. Pellentesque porta suscipit lorem eu blandit. Fusce dignissim elit lorem. Morbi rutrum "
        + "pharetra enim quis euismod. Nam pretium elementum tincidunt. In pharetra dapibus nisl, eget egestas velit facilisis.";

    private int _mockTotalAmount;
    /// <summary>
    /// Goes back to zero only in GetLimitsRequest, once the reset time has come.
    /// </summary>
    private int _mockDailyAmount;

    /// <summary>None before the first request for the limits.</summary>
    private double? _mockNextDailyLimitResetTs;

    private AIChatLimits Limits =>
        new(_mockTotalAmount, MockTotalLimit, _mockDailyAmount, MockDailyLimit, _mockNextDailyLimitResetTs ?? -1);

    public override void GetLimitsRequest(Action<AIChatLimits?> onEnd)
    {
        var now = manager.TsNow.Now;
        // False while no reset time is set, as a comparison with null is. A first request at 1000
        // sets the reset to 1240; the next at 1300 clears the daily amount and sets 1540, counted
        // from the request and not from the missed reset.
        if (_mockNextDailyLimitResetTs <= now)
        {
            GameLog.Info("[MockAIChatManager] Resetting daily limits");
            _mockDailyAmount = 0;
        }

        if (_mockNextDailyLimitResetTs is not { } reset || reset <= now)
            _mockNextDailyLimitResetTs = now + MockDay;
        manager.DeferredCall(1, () => onEnd(Limits));
    }

    public override void GetGptAnswerRequest(
        string avatarId, string gender, string locale, string nick, string text, Action<AIChatResponse?> onEnd)
    {
        // The daily limit is told first when both are reached. With 5 a day and 12 in total, the
        // third day allows 2 questions before TotalLimit.
        var status = _mockDailyAmount >= MockDailyLimit ? AIChatResponseStatus.DailyLimit
            : _mockTotalAmount >= MockTotalLimit ? AIChatResponseStatus.TotalLimit
            : AIChatResponseStatus.Ok;
        if (status != AIChatResponseStatus.Ok)
        {
            manager.DeferredCall(1, () => onEnd(new AIChatResponse(status, "", "", Limits)));
            return;
        }

        // Counted when asked, not when answered, so questions still on their way use up the limits
        // too.
        _mockTotalAmount++;
        _mockDailyAmount++;
        manager.DeferredCall(2 + random.NextSingle() * 4, () => onEnd(new AIChatResponse(status, avatarId, MakeAnswer(), Limits)));
    }

    /// <summary>Whole sentences.</summary>
    private string MakeAnswer()
    {
        // The first sentence ends well before the shortest cut, so there is a full stop to end at.
        var start = MockText[..random.Next(MinMockTextLength, MockText.Length)];
        return start[..(start.LastIndexOf('.') + 1)];
    }
}
