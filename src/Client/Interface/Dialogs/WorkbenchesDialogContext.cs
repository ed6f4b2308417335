namespace Murvel.Client.Interface;

/// <summary>Opens the list of workbenches, or that of fields.</summary>
public sealed class WorkbenchesDialogContext : DialogContext
{
    public WorkbenchesDialogContext(bool isFields) : base(isFields ? "fields_list" : "workbenches") =>
        AllowedDialogIds.UnionWith(["workbenches", "fields_list"]);

    public override bool IsPermanent => true;
}
