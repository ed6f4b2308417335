/*
 * Numbers a set of colours in which one part is always at the full degree; degree 1 gives 6
 * colours and degree 2 gives 18.
 */
namespace Murvel.Client.Interface;

/// <summary>Bright colours that differ from each other, with parts from 0 to a degree.</summary>
public static class ColorRotation
{
    public static int ColorfulSetCount(int degree) => 3 * (degree + degree * degree);

    public static List<(int R, int G, int B)> BuildColorfulSet(int degree) =>
        [.. Enumerable.Range(0, ColorfulSetCount(degree)).Select(number => GetColorByNumber(degree, number))];

    public static (int R, int G, int B) GetColorByNumber(int degree, int number)
    {
        // Within the set i runs from degree down to 0 and j from degree - 1 down to 0. As j never
        // reaches degree, no colour repeats. Degree 2 and number 7 give i = 1, j = 1 and the
        // colour (1, 2, 1).
        var (i, j) = (degree - number / 3 / degree, degree - 1 - number / 3 % degree);
        return (number % 3) switch
        {
            _ when number < 0 => throw new ArithmeticException("Colours are counted from 0."),
            0 => (degree, i, j),
            1 => (j, degree, i),
            _ => (i, j, degree),
        };
    }
}
