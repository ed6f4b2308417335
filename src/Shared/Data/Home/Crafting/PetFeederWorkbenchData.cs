/*
 * Gives the pet feeder its own record kind; its state is just that of WorkbenchData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("pet_feeder_workbench", "pet_feeder")]
public sealed class PetFeederWorkbenchData : WorkbenchData;
