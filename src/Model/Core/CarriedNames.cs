namespace Murvel.Model.Core;

/// <summary>The names that come with the program, one in each line: <c>content/text/names.txt</c>.</summary>
public static class CarriedNames
{
    public static string Read()
    {
        using var names = new StreamReader(typeof(CarriedNames).Assembly.GetManifestResourceStream("names")!);
        return names.ReadToEnd();
    }
}
