/*
 * Shows a species in two ways: a status widget draws its rarity, name, element, rank and avatar,
 * while Build itself writes the DNA icon and numbers from the player's codex. OnInit binds the
 * widget to the authored views once, and each Build only hands it another species. OnInit must
 * therefore run before Build or Dispose, which both use the widget.
 */
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>How much DNA of a species the player has, and how much its next rank takes.</summary>
public sealed class MurvelDnaTooltipController : TooltipView<MurvelDnaTooltipModel>
{
    [Authored] private PetRarityView[] _rarityViews;
    [Authored] private Text _name;
    [Authored] private Image _avatarIcon;
    [Authored] private Image _elementIcon;
    [Authored] private Text _elementLabel;
    [Authored] private Image _elementLabelBg;
    [Authored] private TooltipProviderController _elementTooltip;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarTemplate;
    [Authored] private Image _dnaIcon;
    [Authored] private Text _dnaLabel;
    [Authored] private Text _dnaNeededLabel;

    private StatusWidget _statusWidget = null!;

    public override void Dispose()
    {
        // The widget is created by this class, not authored, so it is released here, before the
        // base cleans up.
        _statusWidget.Dispose();
        base.Dispose();
    }

    protected override void OnInit() => _statusWidget = new StatusWidget(Manager, "murvel_species")
        .AddPetRarity(_rarityViews)
        .AddPetName(_name)
        .AddElementView(_elementIcon, _elementLabel, _elementLabelBg, useRhombusIcon: true, _elementTooltip)
        .AddPetRank(_rankStarsRoot, _rankStarTemplate)
        .AddPetIconFromTooltip(_avatarIcon, ignoreShiny: true);

    protected override void Build(MurvelDnaTooltipModel model)
    {
        var (species, codex) = (model.CodexPet, World.Player.Codex.Pets);
        _dnaIcon.ShowSprite(species.PetSkin.Ranks.TooltipDnaIcon);
        _dnaLabel.SetNumber(codex.GetDnaPoints(species));
        // At the highest rank a localized term takes the place of the number, so the points for a
        // next rank are asked for only below it.
        _dnaNeededLabel.SetLocalizedText(
            codex.CheckMaxRank(species) ? "ui_mur_codex_max_rank".ToLocalized() : codex.GetNextRankDnaPoints(species).ToStringLookup());
        _statusWidget.SetCodexPet(species);
    }
}
