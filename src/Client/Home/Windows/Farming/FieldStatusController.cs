using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Says that a field is empty or ripe, or how long its crop still grows.</summary>
public sealed class FieldStatusController : FieldPart
{
    [Authored] private Text _growingStatusText;
    [Authored] private Text _growingStatusTimer;

    /// <summary>An empty field has no line.</summary>
    [Authored] private bool _hidesEmpty;

    protected override void Refresh()
    {
        Owner.SetActive(Field is not null && (Field.HasItem || !_hidesEmpty));
        _growingStatusText.Owner.SetActive(!IsGrowing);
        _growingStatusText.Term = IsRipe ? "ui_farm_field_is_ready_to_harvest_status" : "ui_farm_field_is_empty_status";
        _growingStatusText.Color = IsRipe ? ItemColors.Better : ItemColors.Special;
        _growingStatusTimer.Owner.SetActive(IsGrowing);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (IsGrowing)
            _growingStatusTimer.SetTimePeriod(Math.Ceiling(Field!.GetTimeToFinishCraftQueue()));
    }
}
