namespace Murvel.Platform.Ui;

/// <summary>
/// What something wants along one axis, in canvas units; -1 says nothing. Space that is left over goes to the flexible ones
/// in proportion; a flexible size of 0 refuses to grow, even to fill a stretching layout.
/// </summary>
public readonly record struct LayoutSize(float Min = -1, float Preferred = -1, float Flexible = -1)
{
    public static LayoutSize None => new(-1, -1, -1);
}
