namespace Murvel.Model.Farming;

/// <summary>How far a field's crop has come.</summary>
public enum FieldWorkbenchStatus
{
    Empty,
    JustSown,
    Growing,
    Ready,
}
