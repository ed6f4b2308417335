using System.Globalization;
using Murvel.Shared.Migrations;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Migrations;

/// <summary>
/// One folder for each case under tests/Saves/steps, named after the step's data version and what the case is about:
/// "before.json" becomes "after.json".
/// </summary>
public class MigrationStepTests
{
    private static readonly string _folder = Path.Combine(AppContext.BaseDirectory, "Saves", "steps");

    public static TheoryData<string> Cases => [.. Directory.GetDirectories(_folder).Select(path => Path.GetFileName(path)).Order()];

    [Theory]
    [MemberData(nameof(Cases))]
    public void ChangesTheSave(string name)
    {
        int version = int.Parse(name.Split('-')[0], CultureInfo.InvariantCulture);
        RawNode save = JSONUtil.ReadJsonFileUnwrap(Path.Combine(_folder, name, "before.json"));
        RawNode expected = JSONUtil.ReadJsonFileUnwrap(Path.Combine(_folder, name, "after.json"));

        MigrationManager.Migrations[version - 1].Migration.Run(save);

        Assert.Equal(JSONUtil.ToJsonText(expected, minify: false), JSONUtil.ToJsonText(save, minify: false));
    }
}
