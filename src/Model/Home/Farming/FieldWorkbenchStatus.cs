namespace Murvel.Model.Home;

/// <summary>How far a field's crop has come.</summary>
public enum FieldWorkbenchStatus
{
    Empty,
    JustSown,
    Growing,
    Ready,
}
