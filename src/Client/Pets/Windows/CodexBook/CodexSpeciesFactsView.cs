/*
 * Fills the codex page of one species. OnInit builds a StatusWidget bound to most of the labels
 * and icons, so it has to run before Show, which hands that widget the species and its codex
 * stats. Show then writes by hand what the widget isn't given: number, description, habitats,
 * statistics and the items that lead to the species. Habitats, perks and works depend on whether
 * the record is explored; the other fields are filled either way.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>What the codex knows of a species, and of the player's dealings with it.</summary>
public sealed class CodexSpeciesFactsView : HudPart
{
    [Authored] private Text _indexLabel;
    [Authored] private Text _nameLabel;
    [Authored] private Text _descriptionLabel;
    [Authored] private Text _habitatsLabel;
    [Authored] private PetRarityView _rarity;
    [Authored] private Button _fightClassButton;
    [Authored] private Text _fightClassName;
    [Authored] private Image _fightClassIcon;
    [Authored] private Image _elementIcon;
    [Authored] private Text _elementLabel;
    [Authored] private Image _elementLabelBg;
    [Authored] private SceneObject _noElementEffectivenessPanel;
    [Authored] private SceneObject _advantagePanel;
    [Authored] private Image _advantageElementIcon;
    [Authored] private Text _healthMinValue;
    [Authored] private Text _healthDelimiter;
    [Authored] private Text _healthMaxValue;
    [Authored] private Text _powerValue;
    [Authored] private Text _levelCapacityValue;
    [Authored] private SceneObject _perksRoot;
    [Authored] private Text _perksEmptyPlaceholder;
    [Authored] private TooltipPropertyViewController _perkControllerPrefab;
    [Authored] private SceneObject _worksPanel;
    [Authored] private SceneObject _worksUndefinedPanel;
    [Authored] private PetSkillController _workControllerPrefab;
    [Authored] private Image _masteryElementIcon;
    [Authored] private Text _masteryLabel;
    [Authored] private Text _totalKilledStatisticsLabel;
    [Authored] private Text _caughtStatisticsLabel;
    [Authored] private Text _bredStatisticsLabel;
    [Authored] private Text _caughtShinyStatisticsLabel;
    [Authored] private TooltipItemCell _eggTooltipButton;
    [Authored] private TooltipItemCell _podTooltipButton;

    /// <summary>
    /// Null until OnInit, and Show uses it without a check.
    /// </summary>
    private StatusWidget _widget = null!;
    /// <summary>
    /// Kept from the last Show for the click handler, which is registered once and reads the field
    /// only when the button is pressed.
    /// </summary>
    private AvatarFightClassDescription? _fightClass;

    public void Show(PetCodexRecordModel record)
    {
        var (species, isExplored) = (record.PetDescription, record.CheckExplored());
        _fightClass = species.PetSkin.AvatarDescription.FightClass;
        _widget.SetCodexPet(species);
        _widget.SetPetStats(Player.Pets.Pets.CreateCodexPetStats(species));
        // The position in the sorted records counts from zero, so the first species is shown as 1.
        _indexLabel.ShowNumber(References.CodexBook.SortedRecords.IndexOf(species) + 1, "#");
        _descriptionLabel.SetTerm(species.View.Description);
        ShowElement(species.PetSkin.AvatarDescription.Element);
        // The question marks stand for two cases: a species that isn't explored yet, and an
        // explored one without any habitats listed.
        _habitatsLabel.SetLocalizedText(isExplored && species.View.Habitats.Count > 0
            ? string.Join(" • ", species.View.Habitats.Select(static term => term.ToLocalized()))
            : "???");
        // Only the wording is chosen here. The placeholder's owner was given to the widget
        // together with the perks root in OnInit.
        _perksEmptyPlaceholder.SetTerm(isExplored ? "ui_pet_details_no_perks" : "ui_codex_unknown");
        _worksPanel.SetActive(isExplored);
        _worksUndefinedPanel.SetActive(!isExplored);
        ShowStatistics(record);
        // A species that is missing from a map yields null, which ShowSource takes as a reason to
        // hide the cell.
        ShowSource(_eggTooltipButton, Player.Pets.PetIncubator.Description.ProtoPetEggMapForCodex.GetValueOrDefault(species.ProtoPet));
        ShowSource(_podTooltipButton, References.CodexBook.ProtoPetDnaPodMapForCodex.GetValueOrDefault(species.ProtoPet));
    }

    protected override void OnInit()
    {
        _widget = new StatusWidget(Manager, "codex_book_info", 16)
            .AddPetName(_nameLabel)
            .AddPetSkills(_workControllerPrefab, _worksPanel, fromMerge: false)
            .AddPetHealth(_healthMinValue, _healthMaxValue, _healthDelimiter)
            .AddPetPower(_powerValue, null, showBuffs: true)
            .AddLevelCapacity(_levelCapacityValue)
            .AddElementView(_elementIcon, _elementLabel, _elementLabelBg, useRhombusIcon: true)
            .AddFightClassView(_fightClassName, _fightClassIcon)
            .AddElementEffectivenessView(_advantagePanel, _advantageElementIcon)
            .AddPetRarity(_rarity)
            .AddPetPerks(_perkControllerPrefab, _perksRoot, _perksEmptyPlaceholder.Owner);
        // Both cells need the manager before ShowSource can use them, so this belongs here and not
        // in Show.
        _eggTooltipButton.Init(Manager);
        _podTooltipButton.Init(Manager);
        Listen(_fightClassButton, nameof(Button.Clicked), () =>
            Manager.DialogsManager.Get<AvatarFightClassInfoDialog>()?.Show(_fightClass));
    }

    protected override void OnDispose() => _widget.Dispose();

    /// <summary>
    /// Null and an empty list both hide the cell. Of several items only the first is shown: with
    /// two eggs listed, the tooltip tells of the first one.
    /// </summary>
    private static void ShowSource(TooltipItemCell cell, List<InventoryStackDescription>? items)
    {
        cell.Owner.SetActive(items is { Count: > 0 });
        if (items is [var first, ..])
            cell.Show(first);
    }

    private void ShowElement(ElementDescription? element)
    {
        // The panel appears only if both properties are null. An element with just
        // CountersEffectiveVs set hides it, while a null element matches both negated patterns and
        // so shows it.
        _noElementEffectivenessPanel.SetActive(element is not { EffectiveVs: not null } and not { CountersEffectiveVs: not null });
        _masteryElementIcon.ShowSprite(element?.Icon);
        _masteryLabel.SetTerm(element?.View.MasteryTreeName);
    }

    private void ShowStatistics(PetCodexRecordModel record)
    {
        // The counts are kept per skin and may be null, in which case zeros are shown. The number
        // of kills comes from the codex record instead, and so doesn't depend on them.
        var counts = Player.Pets.Pets.GetPetStatistics(record.PetDescription.PetSkin);
        _caughtStatisticsLabel.SetNumber(counts?.Total ?? 0);
        _bredStatisticsLabel.SetNumber(counts?.Bred ?? 0);
        _caughtShinyStatisticsLabel.SetNumber(counts?.Shiny ?? 0);
        _totalKilledStatisticsLabel.SetNumber(record.Statistics.TotalKilled);
    }
}
