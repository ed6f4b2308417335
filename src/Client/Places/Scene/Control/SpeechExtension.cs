using Murvel.Model.Characters;

namespace Murvel.Client.Places;

/// <summary>Short ways to let a character speak.</summary>
public static class SpeechExtension
{
    /// <param name="speaker">Who says it.</param>
    /// <param name="terms">Without any it stays silent.</param>
    /// <param name="random">Chooses.</param>
    public static void SayOneOf(this CharacterModel speaker, IReadOnlyList<string> terms, Random random)
    {
        if (terms.Count > 0)
            speaker.SpeechModel.Say(terms[random.Next(terms.Count)]);
    }

    /// <param name="speaker">Who says it.</param>
    /// <param name="text">Translated already; without one it stays silent.</param>
    public static void SayLocalized(this CharacterModel speaker, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            speaker.SpeechModel.Say(text, isLocalized: true);
    }
}
