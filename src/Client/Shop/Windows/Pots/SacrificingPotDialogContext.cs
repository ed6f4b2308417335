/*
 * Carries the id of the pot to open; null names none.
 */
using Murvel.Client.Interface;

namespace Murvel.Client.Shop;

/// <summary>Opens a pot.</summary>
public sealed class SacrificingPotDialogContext(string? potId) : DialogContext(SacrificingPotDialog.Id)
{
    public string? PotId => potId;
}
