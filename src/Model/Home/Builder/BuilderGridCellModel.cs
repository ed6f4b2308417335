namespace Murvel.Model.Home;

/// <summary>The building that covers a cell: the id of its tier and its instance id.</summary>
public sealed record BuilderGridCellModel(string Id, string InstanceId);
