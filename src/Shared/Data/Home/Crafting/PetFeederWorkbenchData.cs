namespace Murvel.Shared.Data;

public sealed class PetFeederWorkbenchData : WorkbenchData;
