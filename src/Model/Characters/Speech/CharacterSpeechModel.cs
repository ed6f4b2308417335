using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>The phrases that a character has yet to say. It refuses floods and repeats.</summary>
public sealed class CharacterSpeechModel(World world)
{
    private const int AntiSpamMax = 10;

    private readonly List<CharacterSpeechItem> _items = [];
    private CharacterSpeechItem? _lastItem;

    public event Action? OnAdded;
    public event Action? OnClear;

    /// <summary>Raised for a phrase that other players must see.</summary>
    public event Action<string>? OnBroadcastMessageAdded;

    /// <param name="text">A localization term, unless <paramref name="isLocalized"/>.</param>
    /// <param name="type">The bubble's style.</param>
    /// <param name="priority">More important phrases are shown first.</param>
    /// <param name="duration">Seconds; if negative, as long as the text takes to read.</param>
    /// <param name="isLocalized">Whether the text is to be shown as it is.</param>
    public void Say(
        string text,
        NotifyHudType type = NotifyHudType.Neutral,
        NotifyHudPriority priority = NotifyHudPriority.Normal,
        float duration = -1,
        bool isLocalized = false) => Say(text, type, priority, duration, isLocalized, isWritten: false);

    /// <summary>Says what a player has written.</summary>
    public void SayWritten(string text) =>
        Say(text, NotifyHudType.Neutral, NotifyHudPriority.Normal, duration: -1, isLocalized: true, isWritten: true);

    public void SayWithBroadcast(string text)
    {
        SayWritten(text);
        OnBroadcastMessageAdded?.Invoke(text);
    }

    public bool HasItems() => _items.Count > 0;

    /// <summary>Takes the earliest of the most important phrases.</summary>
    public CharacterSpeechItem? PopNextItem()
    {
        if (_items.MaxBy(item => item.Priority) is not { } next)
            return null;

        _items.Remove(next);
        return _lastItem = next;
    }

    public void Clear()
    {
        _items.Clear();
        OnClear?.Invoke();
    }

    /// <summary>Drops the phrases without telling anybody.</summary>
    public void Dispose() => _items.Clear();

    private void Say(string text, NotifyHudType type, NotifyHudPriority priority, float duration, bool isLocalized, bool isWritten)
    {
        if (_items.Count > AntiSpamMax)
        {
            DevelopmentBuild.Error($"Character speech spam detected. Find who says this and fix the behavior: {text}");
            return;
        }

        var now = world.TsNow.Now;
        var phrase = isLocalized ? text : world.Providers.Localization.GetTranslation(text);
        if (_items.Exists(item => item.Text == phrase) || now < _lastItem?.TsNow + _lastItem?.Duration)
            return;

        if (duration < 0)
        {
            var timing = world.References.ConversationView;
            duration = isLocalized ? timing.CalculateTextDuration(text, world) : timing.CalculatePhraseDuration(text, world);
        }

        _items.Add(new CharacterSpeechItem(type, priority, phrase, duration, now, isWritten));
        OnAdded?.Invoke();
    }
}
