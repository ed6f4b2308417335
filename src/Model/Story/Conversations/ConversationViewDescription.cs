/*
 * Works out how long a speech bubble stays from the length of its text and the timing set for the
 * current language. CalculatePhraseDuration translates a term and passes the result to
 * CalculateTextDuration, which does the sum. The timings are in milliseconds, the results in
 * seconds.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>How long speech bubbles stay, by language.</summary>
public sealed class ConversationViewDescription
{
    public const string DefaultDurationKey = "default";

    private readonly Dictionary<string, SpeechBubbleDurationDescription> _conversationDurations;

    public ConversationViewDescription(RawNode node)
    {
        var durations = node.GetNode("speech_bubble_durations");
        _conversationDurations = durations.Keys.ToDictionary(
            key => key, key => new SpeechBubbleDurationDescription(durations.GetNode(key)));
        // The fallback in CalculateTextDuration looks this key up with the indexer, which throws
        // when the key is absent.
        node.Require(durations.ContainsKey(DefaultDurationKey), "speech_bubble_durations", "needs a \"default\"");
    }

    /// <summary>Seconds.</summary>
    public float CalculatePhraseDuration(string? term, World world)
    {
        if (string.IsNullOrEmpty(term))
            return 0;

        // A term without a translation is measured by its own length, so its bubble still gets a
        // time.
        return CalculateTextDuration(world.Providers.Localization.GetTranslation(term) is { Length: > 0 } text ? text : term, world);
    }

    /// <summary>Seconds, for a text that is translated already.</summary>
    public float CalculateTextDuration(string text, World world)
    {
        if (text.Length == 0)
            return 0;

        var localization = world.Providers.Localization;
        // The language code is lowered but the keys are compared as written, so the design data
        // must spell them in lower case.
        var timing = _conversationDurations.GetValueOrDefault(localization.CurrentLanguageCode.ToLowerInvariant())
            ?? _conversationDurations[DefaultDurationKey];
        // With min 1500, max 6000 and 60 per letter, 10 letters give 600 and are raised to 1500,
        // 50 give 3000, and 200 give 12000 and are cut to 6000. Should min exceed max, max wins.
        float milliseconds = Math.Min(Math.Max(timing.PerLetter * text.Length, timing.Min), timing.Max);
        return MathF.Round(milliseconds, MidpointRounding.AwayFromZero) / 1000;
    }
}

/// <summary>Milliseconds that a speech bubble stays.</summary>
public sealed class SpeechBubbleDurationDescription(RawNode node)
{
    public float Min { get; } = node.GetFloat("min");
    public float Max { get; } = node.GetFloat("max");
    public float PerLetter { get; } = node.GetFloat("per_letter");
}
