/*
 * Gives the pet feeder a record type of its own, with no state beyond that of WorkbenchData.
 */
namespace Murvel.Shared.Data.Crafting;

public sealed class PetFeederWorkbenchData : WorkbenchData;
