/*
 * Checks how lines and tables of CSV become objects. Property names turn into snake_case column
 * names, and a header is matched against the properties of a type. The dispatcher uses the first
 * field of a line to find the header and handler added for that kind, then passes the filled
 * object and the caller's context on. Whole tables go into the list properties that bear their
 * names.
 */
using Murvel.Shared.Csv;

namespace Murvel.Shared.Tests.Csv;

public class CsvMessageTests
{
    public class Login
    {
        public string UserID { get; set; } = "";

        /// <summary>
        /// The header must have a column for this, or building the meta data throws with this name
        /// as the parameter.
        /// </summary>
        public long Score { get; set; }

        public List<double> Times { get; set; } = [];

        /// <summary>
        /// There is no setter, and LoginHeader has no computed column, yet the type is accepted.
        /// </summary>
        public int Computed => 1;
    }

    public class Logout
    {
        public bool WasKicked { get; set; }
    }

    public class Tables
    {
        public List<Login> LoginList { get; set; } = [];
    }

    /// <summary>
    /// The first name is the kind that a line starts with. The last column has no property and does
    /// no harm.
    /// </summary>
    private const string LoginHeader = "login,user_id,score,times,unused";

    /// <summary>
    /// A run of capitals is one word up to the capital that starts the next: HTTPReply2Go splits
    /// before Reply and Go, and the digit stays with Reply.
    /// </summary>
    [Theory]
    [InlineData("EventTime", "event_time")]
    [InlineData("UserID", "user_id")]
    [InlineData("HTTPReply2Go", "http_reply2_go")]
    [InlineData("_Name", "_name")]
    [InlineData("two words", "two_words")]
    [InlineData(" Two Words", "two_words")]
    [InlineData("snake_case", "snake_case")]
    [InlineData("", "")]
    public void PropertyNamesBecomeColumnNames(string name, string expected) =>
        Assert.Equal(expected, CsvSnakeCase.ToSnakeCase(name));

    [Fact]
    public void EachLineReachesTheHandlerOfItsKind()
    {
        var dispatcher = new CsvMessageDispatcherCallbacks<string, string>()
            .Add<Login>(LoginHeader, (login, context) => $"{context} {login.UserID} {login.Score} {login.Times.Count}")
            .Add<Logout>("logout,was_kicked", (logout, context) => $"{context} {logout.WasKicked}")
            .Create();
        Assert.Equal("> ann 12 2", dispatcher.ProcessMessage("login,ann,12,1.5 2,", ">"));
        Assert.Equal("> True", dispatcher.ProcessMessage("logout,1", ">"));
        Assert.Throws<KeyNotFoundException>(() => dispatcher.ProcessMessage("other,1", ">"));
        // 3000000000 is above int.MaxValue, 2147483647, and overflows although Score is a long.
        Assert.Throws<OverflowException>(() => dispatcher.ProcessMessage("login,ann,3000000000,,", ">"));
    }

    [Fact]
    public void APropertyWithoutAColumnIsToldAtOnce()
    {
        var e = Assert.Throws<ArgumentException>("Score", () => new CsvDataObjectMeta("login,user_id,times", typeof(Login)));
        Assert.StartsWith(
            "CsvDataObjectMeta: type \"Login\" contain property \"Score\" that not contains in CsvHeader \"login,user_id,times\" as \"score\".",
            e.Message);
    }

    [Fact]
    public void TablesFillTheListsNamedAfterThem()
    {
        // Rows in a table leave the first field, the kind, empty, since the key login_list already
        // picks the property.
        var tables = CsvToDto.CsvTablesToTableObject<Tables>(
            new Dictionary<string, string> { ["login_list"] = LoginHeader + "\n,ann,1,,\n,bob,2,," });
        Assert.Equal(["ann", "bob"], tables.LoginList.Select(login => login.UserID));
        Assert.Throws<KeyNotFoundException>(() => CsvToDto.CsvTablesToTableObject<Tables>(new Dictionary<string, string>()));
    }
}
