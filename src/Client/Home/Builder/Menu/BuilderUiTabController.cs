/*
 * Joins a tab's button to its panel of cards. Init ties both to one tab description and has to
 * come first, since until then the id is empty and the panel null. A click only raises OnClick;
 * the menu that listens selects the tab and answers through SetActive, which switches the mark and
 * the panel together.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Client.Story;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A tab of the builder's menu.</summary>
public sealed class BuilderUiTabController : BattleHudPart
{
    [Authored] private Button _button;
    [Authored] private SceneObject _activeMark;
    [Authored] private Text _name;
    [Authored] private Image _icon;
    [Authored] private ShopV2BuilderNotifyController _shopNotify;
    [Authored] private TutorialUiHighlight _tutorialUiHighlight;

    public event Action<BuilderUiTabController>? OnClick;

    [NotAuthored]
    public string BuilderTabId { get; private set; } = "";

    [NotAuthored]
    public BuildPanelController Panel { get; private set; } = null!;

    public void Init(GameManager manager, BattleController battle, BuildPanelController panel, BuilderTabDescription description)
    {
        Init(manager, battle);
        (BuilderTabId, Panel, _name.Term) = (description.Id, panel, description.Name);
        _icon.ShowSprite(description.Icon);
        panel.Init(manager, battle, description);
        Listen(_button, nameof(Button.Clicked), Click);
        _shopNotify.Init(manager, description.KioskId);
    }

    /// <summary>The menu opens.</summary>
    public void Show() => Panel.TakeNewMarks();

    public void SetActive(bool state)
    {
        _activeMark.SetActive(state);
        Panel.SetActive(state);
    }

    public void EnableTutorialHighlight(bool enable, string? localizationId) =>
        _tutorialUiHighlight.SetEnabledWithText(enable, localizationId);

    /// <summary>
    /// The tab owns the panel it was given, so disposing of the tab is enough.
    /// </summary>
    protected override void OnDispose() => Panel.Dispose();

    private void Click()
    {
        // Sounds only for a press on the tab itself; a tab selected by code doesn't come through
        // here.
        Manager.SoundManager.PlayClickSound();
        OnClick?.Invoke(this);
    }
}
