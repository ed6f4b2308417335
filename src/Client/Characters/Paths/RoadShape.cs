namespace Murvel.Client.Characters;

/// <summary>How a drawn road winds. Lengths are in metres.</summary>
/// <param name="CurveOffsetCoeff">How far it bends aside, as a share of the length of a part.</param>
/// <param name="CurvePartsLength">Shorter legs stay straight.</param>
/// <param name="CatmullRomSlices">Straight pieces between two points of the curve.</param>
/// <param name="PointMinDist">Corners that are closer together count as one.</param>
public readonly record struct RoadShape(
    float CurveOffsetCoeff, float CurvePartsLength, int MinCurveParts, int MaxCurveParts, int CatmullRomSlices, float PointMinDist);
