using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Pets;

/// <summary>How much of a species' DNA the player has, of what its next rank takes.</summary>
public sealed class CodexDnaProgressView : ControllerBase
{
    [Authored] private Image _dnaIcon;
    [Authored] private ProgressBar _dnaProgressBar;
    [Authored] private Text _dnaAmount;
    [Authored] private Text _dnaTotalAmount;

    /// <summary>Of the amount that is needed.</summary>
    [Authored] private float _totalAlpha = 1;

    /// <summary>What was collected is told at the top rank, too.</summary>
    [Authored] private bool _countsAtTopRank;

    public void Show(PetCodexRecordModel record)
    {
        Owner.SetActive(record.CheckExplored());
        if (!Owner.ActiveSelf)
            return;

        var needed = record.CheckMaxRank() ? 0 : record.GetNextRankDnaPoints();
        _dnaIcon.SetSprite(record.PetDescription.PetSkin.Ranks.TooltipDnaIcon);
        _dnaProgressBar.Value = needed > 0 ? (float)record.DnaPoints / needed : 1;
        _dnaAmount.Value = record.CheckMaxRank() && !_countsAtTopRank ? "" : $"{record.DnaPoints}/";
        _dnaTotalAmount.SetLocalizedText(record.CheckMaxRank() ? "ui_mur_codex_max_rank".ToLocalized() : needed.ToStringLookup());
        _dnaTotalAmount.SetAlpha(record.CheckMaxRank() ? 1 : _totalAlpha);
    }
}
