/*
 * Opens the workshop on a given tab; unlike contexts of buildings, it can't be made without naming
 * a location.
 */
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

public enum WorkshopTab
{
    Workbenches,
    Idles,
    Storages,
}

/// <summary>Opens the overview of a location's buildings.</summary>
public sealed class WorkshopDialogContext(LocationModel location, WorkshopTab tab) : DialogContext("workshop")
{
    public LocationModel Location => location;

    public WorkshopTab Tab => tab;
}
