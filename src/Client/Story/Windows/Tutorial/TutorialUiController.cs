using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Story;

/// <summary>Knows the controls of a scene that the tutorial can point at, and keeps the bubbles beside them.</summary>
public abstract class TutorialUiController : ControllerBase
{
    private readonly Dictionary<string, TutorialUiText> _pool = [];
    private readonly Dictionary<string, TutorialUiHighlight> _highlights = [];

    protected GameManager Manager { get; private set; } = null!;

    /// <summary>Registers all highlights below an object, hidden ones too.</summary>
    public void CacheUiHighlight(SceneObject root) => root.Down<TutorialUiHighlight>(inactive: true).ForEach(RegisterUiHighlight);

    /// <summary>It takes the place of an earlier one with the same id.</summary>
    public void RegisterUiHighlight(TutorialUiHighlight highlight)
    {
        if (highlight.TutorialUiId.Length > 0)
            _highlights[highlight.TutorialUiId] = highlight;
    }

    /// <param name="alternativeLocalizationId">Said instead to a player at the keyboard.</param>
    /// <returns>None when no control has that id.</returns>
    public TutorialUiHighlight? SwitchUiHighlight(
        bool enable, string tutorialUiId, string? localizationId = null, string? alternativeLocalizationId = null,
        TextPosition textPosition = TextPosition.Top, bool forceTop = false, bool touchListen = false,
        float horOffset = 0, float vertOffset = 0, string? speakerIcon = null)
    {
        // A row of a list may have been given another id since.
        if (!_highlights.TryGetValue(tutorialUiId, out var highlight) || !highlight.Alive() || highlight.TutorialUiId != tutorialUiId)
        {
            if (enable)
                DevelopmentBuild.Error($"TutorialUiId {tutorialUiId} is not found");
            _pool.GetValueOrDefault(tutorialUiId)?.Show(false, textPosition, null, null);
            return null;
        }

        highlight.SetEnabled(enable);
        highlight.ListenTouches(touchListen);
        GetFollowText(tutorialUiId)?.Show(
            enable, textPosition, highlight.Root, TermForDevice(localizationId, alternativeLocalizationId),
            0, forceTop, horOffset, vertOffset, showArrow: true, speakerIcon);
        return highlight;
    }

    /// <summary>The bubble of a key, made when it is first asked for.</summary>
    public TutorialUiText? GetFollowText(string key)
    {
        if (!_pool.TryGetValue(key, out var text) && (text = TutorialUiText.Create(Manager)) is not null)
            _pool.Add(key, text);
        return text;
    }

    public virtual void Dispose()
    {
        foreach (var text in _pool.Values)
            text.Owner.Destroy();
        _pool.Clear();

        // Those in windows outlive the scene.
        foreach (var highlight in _highlights.Values.Where(static highlight => highlight.Alive()))
            highlight.SetEnabled(false);
        _highlights.Clear();
    }

    protected void Init(GameManager manager)
    {
        Manager = manager;
        CacheUiHighlight(manager.DialogsManager.Owner);
    }

    protected string? TermForDevice(string? term, string? keyboardTerm) =>
        Manager.GamepadManager.GamepadType == GamepadType.Keyboard && !string.IsNullOrEmpty(keyboardTerm) ? keyboardTerm : term;
}
