/*
 * Shows its button only while the field is both ripe and near, and on a click asks the field to
 * reseed out of the storage.
 */
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Brings a ripe crop in and sows the same again.</summary>
public sealed class FieldsReseedButtonController : FieldPart
{
    [Authored] private Button _button;

    protected override void OnInit() => Listen(_button, nameof(Button.Clicked), Reseed);

    protected override void Refresh() => Owner.SetActive(IsRipe && IsNear);

    private void Reseed()
    {
        // Only an outright false refuses; a missing field gives null and passes in silence.
        if (IsRipe && Field?.TryReseed(Storage) == false)
            Refuse("ui_notify_inventory_is_full");
    }
}
