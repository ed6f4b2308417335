/*
 * Holds one icon row that its owner fills through setters, and hands out the tooltip model stored
 * in it. Init has to come first, because it reads the template's text colour that
 * SetLocalizedDescription falls back on. Parts that a template may lack are nullable, and setters
 * for them do nothing when they are absent.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>An icon with a text, and a tooltip of its own: a line of a simple tooltip, or one of a pet's perks, attacks or works.</summary>
public sealed class TooltipPropertyViewController : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider, ISelectHandler
{
    [Authored] private Image _icon;
    [Authored] private Text? _description;
    [Authored] private Image? _bg;
    [Authored] private SceneObject? _separator;
    [Authored] private SceneObject? _upgradePanel;

    /// <summary>
    /// Belongs to whoever set it; the row only switches it on and off with the focus.
    /// </summary>
    private SceneObject? _selectionFrameOverride;
    private Color _defaultDescriptionColor;
    private ITooltipModel? _tooltipModel;

    /// <summary>
    /// Must run before the text is first coloured, or a tint would be taken for the default.
    /// </summary>
    public void Init(GameManager manager) => _defaultDescriptionColor = _description?.Color ?? Color.White;

    /// <summary>
    /// Drops the references only; the frame itself is neither hidden nor destroyed here.
    /// </summary>
    public void Dispose() => (_selectionFrameOverride, _tooltipModel) = (null, null);

    public void SetTooltipModel(ITooltipModel? model) => _tooltipModel = model;

    public ITooltipModel? GetTooltipModel() => _tooltipModel;

    /// <summary>
    /// Without a colour the text goes back to the default, so a tint from an earlier call doesn't
    /// linger.
    /// </summary>
    public void SetLocalizedDescription(string text, Color? color = null)
    {
        _description?.SetLocalizedText(text);
        _description?.Color = color ?? _defaultDescriptionColor;
    }

    /// <summary>
    /// White is the fallback here, not the colour the template gave the icon.
    /// </summary>
    public void SetIcon(string? address, Color? color = null)
    {
        _icon.SetSprite(address);
        _icon.Color = color ?? Color.White;
    }

    public void SetBackgroundColor(Color color) => _bg?.Color = color;

    public void SetUpgradePanelActive(bool active) => _upgradePanel?.SetActive(active);

    public void EnableSeparator(bool enable) => _separator?.SetActive(enable);

    /// <summary>That frame is shown while the row has the focus.</summary>
    public void SetSelectionFrameOverride(SceneObject? frame) => _selectionFrameOverride = frame;

    public void OnSelect() => _selectionFrameOverride?.SetActive(true);

    public void OnDeselect() => _selectionFrameOverride?.SetActive(false);
}
