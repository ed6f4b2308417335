/*
 * Carries a post with its location and building to the post's window, which fills in nothing
 * unless all three are present.
 */
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Places;

namespace Murvel.Client.Company;

/// <summary>Opens the window of a post.</summary>
public sealed class DefenceSlotDialogContext(DefenceSlot? defenceSlot, LocationModel? location, ClanBuildingModel? building)
    : DialogContext(DefenceSlotDialog.Id)
{
    public DefenceSlot? DefenceSlot => defenceSlot;

    public LocationModel? Location => location;

    public ClanBuildingModel? Building => building;
}
