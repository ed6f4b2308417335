/*
 * Puts questions to a character and checks both the text that comes back and what the question
 * costs of the daily quota. Most tests start a TestServer, log in and post through AskAsync;
 * OutcomeAsync wraps it to read the status and the day's count. NewcomersGetTheAnswerThatTheyNeed
 * asks an Almanac directly, so no account or quota is involved, while
 * AFailedServiceCostsNoQuestion puts a small local web service in the almanac's place. Where the
 * server is given _time, the day ends only when a test advances that clock.
 */
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Time.Testing;
using Murvel.Server.Company;
using Murvel.Server.Core;
using Murvel.Shared.Authoring;
using Murvel.Worlds;

namespace Murvel.Server.Tests.Company;

/// <summary>Questions to characters, which the almanac or a service elsewhere answers.</summary>
public sealed class AnswerTests
{
    /// <summary>
    /// Stands at five in the morning UTC, 19 hours before midnight, and moves only on Advance. A
    /// test that uses it can therefore not run into a new day by accident, which would set the
    /// count back.
    /// </summary>
    private readonly FakeTimeProvider _time = new(DateTimeOffset.UnixEpoch.AddYears(56).AddHours(5));

    /// <summary>
    /// Walks one account through a whole day, so the order of the questions matters: each one that
    /// is answered adds one to the count, and the numbers checked further down rest on that. A
    /// question added or removed here also changes the start of the loop that uses up the rest.
    /// </summary>
    [Fact]
    public async Task TheAlmanacKnowsWhatIsNamedInAnyLanguageUntilTheDayIsUsedUp()
    {
        await using var server = await TestServer.StartAsync(options => options with { Time = _time });
        var account = await server.LoginAsync();

        // Capital letters don't matter, and neither does the Russian case ending in the next line.
        // These two answers bring the count to 2.
        Assert.Contains("Held every year.", await AnswerAsync("What is the standstill FAIR?", "en"));
        Assert.Contains("Проводится каждый год.", await AnswerAsync("Что слышно на ярмарке?", "ru"));
        // The almanac has nothing to say to "Why?", so the status is ApiError and the count stays
        // at the 2 from above.
        Assert.Equal(("ApiError", 2), await OutcomeAsync(server, account));
        // Blanks alone are refused with an "error" entry. AnswerAsync looks only into "data", so
        // this one goes through AskAsync.
        Assert.Equal("no question", (string?)(await AskAsync(server, account, "  "))["error"]);
        Assert.Contains("Noonwood", await AnswerAsync("Where does a Pebblet live?", "en"));
        // Signs without a word are no error, unlike blanks: they get an empty answer. Like the
        // tango and jazz questions below, this isn't counted.
        Assert.Equal("", await AnswerAsync("?!", "en"));
        Assert.Contains("Your brother", await AnswerAsync("Who is Odo?", "en"));
        Assert.Contains("breaks stone", await AnswerAsync("Quarry", "en"));
        Assert.Contains("sitting on the pin", await AnswerAsync("How do I beat the Benchmark?", "en"));
        Assert.Contains("pinned each valley", await AnswerAsync("Why is it always the second of March?", "en"));
        // A question about something unknown must get an empty answer, not the nearest entry that
        // happens to share common words such as "do you".
        Assert.Equal("", await AnswerAsync("Do you dance the tango?", "en"));
        Assert.Equal("", await AnswerAsync("Do you like jazz?", "en"));
        Assert.Contains("money", await AnswerAsync("What are donuts for?", "en"));
        Assert.StartsWith("Wooden Murdie.", await AnswerAsync("Where do I find murdies?", "en"));
        Assert.Contains("Press C.", await AnswerAsync("How do I sneak?", "en"));
        // Ten questions have been answered by now: two about the fair, then Pebblet, Odo, Quarry,
        // Benchmark, March, donuts, murdies and sneaking. If an empty or failed one had been
        // counted too, the quota would run out before this loop ends and its last round would
        // fail.
        for (var asked = 10; asked < QuestionQuota.PerDay; asked++)
            Assert.Contains("breaks stone", await AnswerAsync("Quarry", "en"));
        // The same "Why?" gave ApiError before. With the quota used up the limit takes precedence,
        // and the count stays at PerDay instead of going beyond it.
        Assert.Equal(("DailyLimit", QuestionQuota.PerDay), await OutcomeAsync(server, account));

        // From 05:00 this lands exactly on midnight UTC, the first moment of the new day.
        _time.Advance(TimeSpan.FromHours(19));
        var limits = (await server.PostAsync(account + "get_gpt_limits"))["limits"]!;
        // The count is back at 0 without a question having been asked on the new day; reading the
        // limits is enough to show it.
        Assert.Equal((0, QuestionQuota.PerDay), ((int)limits["daily_amount"]!, (int)limits["total_amount"]!));
        // As the clock stands on midnight itself, the next reset is a full day ahead. At any other
        // hour this sum would not give the reset time.
        Assert.Equal(_time.GetUtcNow().AddDays(1).ToUnixTimeSeconds(), (long)limits["next_daily_limit_reset_ts"]!);

        // Returns only the text, which is empty when nothing fits. The response must have "data",
        // so a question that is refused as blank can't be asked through it.
        async Task<string?> AnswerAsync(string text, string locale) =>
            (string?)(await AskAsync(server, account, text, locale))["data"]!["answer"];
    }

    /// <summary>
    /// Each row is a question, its language and a piece that the answer must contain. Rows that
    /// differ only in a hyphen, a capital or a question mark, such as the two about the first-class
    /// ticket, guard the way questions are taken apart. The piece is compared with case and
    /// punctuation, so "Hardwood Beam. " with its full stop and space asks for the entry's title
    /// and not just a mention.
    /// </summary>
    [Theory]
    [InlineData("Where is my brother Odo?", "en", "Far ahead of you")]
    [InlineData("Where is Odo now?", "en", "Odo. Your brother")]
    [InlineData("Where can I buy dice?", "en", "At the pedlars' stall")]
    [InlineData("How do I lift the big pin?", "en", "Beat what sits on it")]
    [InlineData("Where do I find iron?", "en", "red rocks")]
    [InlineData("How do I get iron?", "en", "red rocks")]
    [InlineData("How do I get more planks", "en", "Sawhorse")]
    [InlineData("How do I get softwood planks", "en", "Sawhorse")]
    [InlineData("What do hardwood beams cost?", "en", "Hardwood Beam. ")]
    [InlineData("How can I make my murvels stronger?", "en", "essence")]
    [InlineData("how to stop a murvel attacking", "en", "back into your pocket")]
    [InlineData("What can a Mizzle do?", "en", "Mizzle")]
    [InlineData("how do I heal", "en", "drink a tonic")]
    [InlineData("how do i save", "en", "saves by itself")]
    [InlineData("How can I feed my murvels?", "en", "feeder")]
    [InlineData("how do I get more backpack space", "en", "Wear a larger one")]
    [InlineData("Как сохранить игру?", "ru", "сохраняется сама")]
    [InlineData("Как сделать моих мурвелов сильнее?", "ru", "эссенцией")]
    [InlineData("Где мой брат Одо?", "ru", "Далеко впереди")]
    [InlineData("who is my brother", "en", "Odo. You crewed the barge")]
    [InlineData("how do I make broth", "en", "Broth. ")]
    [InlineData("what does wariness mean", "en", "catch power")]
    [InlineData("What is charging speed", "en", "strongest attack")]
    [InlineData("What is a first-class ticket?", "en", "eggs hatch twice as fast")]
    [InlineData("what is a first class ticket", "en", "eggs hatch twice as fast")]
    [InlineData("Что такое осторожность?", "ru", "силы ловли")]
    [InlineData("What does Sneak do?", "en", "first blow hits hard")]
    [InlineData("How do I wake the sleepers?", "en", "haystack")]
    [InlineData("What is the egg icon under my health bar?", "en", "Rest the mouse")]
    [InlineData("Что за значок под здоровьем?", "ru", "Наведите")]
    [InlineData("Где взять кровати для мурвелов?", "ru", "Постройте им дом")]
    [InlineData("What are the blue crystals in the grass", "en", "Nexus seeds grow in them")]
    [InlineData("what is the glowing crystal?", "en", "Nexus seeds grow in them")]
    [InlineData("كيف أوفر أسرة لمورفلاتي؟", "ar", "ابنِ لها بيتًا")]
    public async Task OftenAskedQuestionsAreUnderstood(string question, string locale, string answer)
    {
        // Every row gets its own server and account, so no row uses up the quota of another.
        await using var server = await TestServer.StartAsync(options => options with { Time = _time });
        Assert.Contains(answer, (string?)(await AskAsync(server, await server.LoginAsync(), question, locale))["data"]!["answer"]);
    }

    /// <summary>What people asked who played for the first time, and what they wanted to hear.</summary>
    [Fact]
    public async Task NewcomersGetTheAnswerThatTheyNeed()
    {
        (string Question, string Answer)[] table =
        [
            ("Where do I find a fire egg", "surveyor's chests"), ("where can I get eggs", "surveyor's chests"), ("how do I hatch an egg", "incubator"),
            ("How do I tame a Burrkit", "Burrkit. Tire it out"), ("how do I catch an Emberhoot", "Tire it out"), ("How do I tame a Burrkit", "Meltwater Meadow"),
            ("how do I get more pockets for murvels", "armband"), ("how do I unlock a third pocket", "armband"), ("how can I take more murvels with me", "armband"),
            ("where can I find salvaged plate", "Try the Scrap Forge"), ("where do I find grass fibre", "Look here"), ("where do I find a Glimbell", "Meltwater Meadow"),
            ("how can I get home quickly", "waystone"), ("how do I get home", "waystone"), ("what is a waystone", "quick way home"),
            ("what is wisdom", "listen to you"), ("what is mastery", "element"), ("what is research", "Ship's Log"), ("what is essence for", "Confluence Stone"),
            ("what do I do with essence", "Confluence Stone"), ("what does first taste mean", "small bonus"), ("what is the red area", "about to land"),
            ("what do red circles mean", "about to land"), ("how do I dodge", "step out of the red"), ("how do I attack a certain murvel", "nearest"),
            ("how do I choose a target", "nearest"), ("how do I catch a murvel without killing it", "back into your pocket"), ("why did my murdie fail", "tired"),
            ("where does the Emberhoot live", "Emberhoot."), ("what does a Loamlick do", "Loamlick."), ("where is the mill", "Follow the smoke"),
            ("how do I get to the next valley", "pin"), ("what is a murvel", "small animal"), ("how do I put on armour", "Tab"), ("how do I equip my jacket", "Tab"),
            ("why is my sword broken", "wears out"), ("how do I repair my sword", "repair bench"), ("why can't I level up", "Ship's Log"),
            ("why don't I get experience", "Ship's Log"), ("how many questions do I have", "Thirty a day"), ("where can I sell items", "Nobody buys"),
            ("why has my bench stopped", "take out what is done"), ("where do I get more wood", "axe"), ("where do I find stone", "pickaxe"),
            ("where can I get donuts", "Ship's Log"), ("where do I find nexus seeds", "pickaxe"), ("how do I build a feeder", "built at home"),
            ("When do I get a Confluence Stone?", "on page"),
            ("When do I get a Byre?", "page 39"),
            ("how do I feed my murvels", "berries"), ("how do I get more health", "drink a tonic"), ("who is Tolliver", "Tolliver."), ("who is Mrs Fairly", "Mrs Fairly."),
            ("where is my brother", "Far ahead"), ("what is the ship's log", "list of all"), ("what is the nexus", "exus"), ("how do I upgrade my cottage", "raise it there"),
            ("How do I make the nexus grow", "nexus seeds"),
            ("how do I get a better sword", "Armoury Bench"), ("how do I remove a building", "remove it"), ("how do I get rid of a murvel", "Release"),
            ("how do I leave the arena", "altar"), ("what are donuts for", "money"), ("how do I cook", "cookfire"), ("where can I buy dice", "pedlars"),
            ("what are shiny ones", "rare"), ("How do I get a shiny murvel?", "egg in twenty"), ("how do I build a bridge?", "On the spot"),
            ("how do I cross the stream", "wood and fibre"), ("how do I change my hair", "New look"), ("how do I open the strongbox", "Thunder Stick"),
            ("where is my inbox", "under ;: it is the last tab"), ("how do I get my rewards", "under ;: it is the last tab"),
            ("how do I transform", "charges"), ("what is the codex", "book about all murvels"),
            ("how do I change my weapon", "equip it"), ("what do I do with the telescope", "where Odo is"), ("what does rank mean", "how far a murvel"),
            ("how do I run faster", "boots"), ("how do I make money", "donuts and gold"), ("how do I get to the fair", "Through the northern gate"),
            ("what is the fair", "Held every year"), ("where is the fair", "northern gate"), ("what can I do at the fair", "stalls"),
            ("why can't I build this", "card"), ("which murvel is the best", "element"), ("can I fish", "they would mind"), ("how do I get armour", "Armoury Bench"),
            ("why is everything locked", "next pages"), ("why is my backpack full", "Store all"), ("how long is the game", "Four seasons"),
            ("how do I beat the boss", "out of the red"), ("where is Tolliver", "Meltwater Meadow"), ("how do I dig", "pickaxe"),
            ("How do I get beds for my murvels?", "Burrow"), ("where do murvels sleep", "Burrow"), ("where do I find a large fire egg?", "Beyond the meadow's pin"),
            ("What is your favourite weather?", "Drizzle"), ("who are you", "almanacs"), ("what day is it", "second of March"), ("why is my level locked", "no experience"),
            ("how do I get a better pickaxe", "Workbench"), ("how do I assign a worker", "choose one there"), ("how do I get more murvels", "Catch them"),
            ("how do I eat", "Tab"), ("how do I repair the barge", "hull"),
            ("Do you like cheese?", "not after six"), ("tell me a joke", "tomorrow's weather"),
            ("What do the letters B, C and D on a murvel mean?", "it was born"), ("What is the pink number?", "donuts"), ("What is the paw sign?", "workshops"),
            ("What is that question mark on the map?", "looked there yet"), ("How do I turn auto mode off?", "Q turns it on and off"),
            ("Where did my caught murvel go?", "Ahead to your home"), ("Why doesn't my murvel come out?", "too hurt"), ("what do murvels eat", "feeder"),
            ("How do I get a house for my murvels?", "Pool House"), ("How do I sell?", "Nobody buys"), ("where is the tinker", "By the mill"),
            ("what are codex notes for", "raise the highest rank"), ("what are notes for", "rank"), ("what does grip mean", "breaks free"),
            ("what is the grip on my die", "breaks free"), ("what is a grade", "murvel was born"), ("what do the grades mean", "murvel was born"),
            ("what is the lock beside my level", "no experience"), ("what is a murdie", "Wooden Murdie."), ("what are murdies for", "Wooden Murdie."),
            ("what are the grey padlocks", "armband"), ("what is the lock in my pocket", "armband"), ("what is a codex rank", "how far a murvel"),
            ("Where do I find a water egg?", "surveyor's chests"), ("how do I get a water egg", "surveyor's chests"), ("where do fire murvels live", "in the meadow"),
            ("who can work at the loom", "Mizzle"), ("Which murvel can cut wood?", "Loamlick"), ("What does the exclamation mark over you mean?", "take questions"),
            ("what does your mark mean", "take questions"),
            ("What is a raid?", "best materials"), ("When will the machines come?", "ring"), ("why is my maximum health shrinking", "worn off"),
        ];
        // Built from the test design and the help folder alone. Without a server there is no daily
        // limit, so the whole table can be asked in one go, and IsSure can be read from the answer
        // itself.
        var almanac = new Almanac(
            new DesignData(new GameServerOptions { DataFolder = "", Design = TestContent.References }), new HelpPassages(Path.Combine(TestContent.Folder, "help")));

        // Failures are gathered instead of asserted one by one, because a change to a help passage
        // can mend one question and break several others. A single run then shows them all.
        var wrong = new List<string>();
        foreach (var (question, answer) in table)
        {
            var told = await almanac.AnswerAsync(new Question("mur_npc_quill", "female", "en", "Odo", question));
            // Three things count as wrong: no answer at all, an answer that the almanac isn't sure
            // of, and one without the expected piece. The comparison heeds case, which is why the
            // row about the nexus looks for "exus": it fits "Nexus" as well as "nexus". A question
            // may stand in the table twice to check two pieces of one answer, as with taming a
            // Burrkit.
            if (told is not { IsSure: true } || !told.Text.Contains(answer))
                wrong.Add($"{question}: {told}");
        }

        // On failure the message lists the questions with what was told; nothing after the colon
        // means that there was no answer.
        Assert.Empty(wrong);
    }

    /// <summary>
    /// The status is Ok although the count stays at 0. This differs from ApiError, which also costs
    /// nothing: here the player does get a reply, but one that may miss the question.
    /// </summary>
    [Fact]
    public async Task AnAnswerThatMayBeBesideThePointCostsNoQuestion()
    {
        await using var server = await TestServer.StartAsync(options => options with { Time = _time });
        // The words are known ones in a senseless order, so something is found, but nothing that
        // fits well. If a help passage ever comes to fit this question, it would be counted and
        // the test needs another one.
        var data = (await AskAsync(server, await server.LoginAsync(), "Does a machine turn its purple flowerpot?"))["data"]!;
        Assert.Equal(("Ok", 0), ((string?)data["status"], (int)data["limits"]!["daily_amount"]!));
    }

    /// <summary>
    /// Goes through three states of the service in turn: it answers, it answers with an error code,
    /// and it is gone. Only the first may add to the count.
    /// </summary>
    [Fact]
    public async Task AFailedServiceCostsNoQuestion()
    {
        // The handler below captures this variable and reads it at each request, so the test can
        // make the running service fail by assigning to it.
        var status = 200;
        await using var service = CreateService();
        // Port 0 lets the system choose a free one, so that tests running side by side don't
        // collide.
        service.Urls.Add("http://127.0.0.1:0");
        // Answers any path. It sends back the nickname and the text it was given, which lets the
        // test see that both have reached it.
        service.Run(async context =>
        {
            var question = (await context.Request.ReadFromJsonAsync<JsonObject>())!;
            context.Response.StatusCode = status;
            await context.Response.WriteAsJsonAsync(new { answer = $"{question["nick"]}: {question["text"]}" });
        });
        // Has to come before the game server is set up: the chosen port is in Urls only once the
        // service has started.
        await service.StartAsync();
        await using var server = await TestServer.StartAsync(options => options with { Answers = new Uri(service.Urls.First()) });
        var account = await server.LoginAsync();

        // This first answer counts as one. The next line asks again through OutcomeAsync and so
        // arrives at 2.
        Assert.Equal("Odo: Why?", (string?)(await AskAsync(server, account, "Why?"))["data"]!["answer"]);
        Assert.Equal(("Ok", 2), await OutcomeAsync(server, account));
        // The body still holds a proper answer; only the status code changes. The server must go
        // by the code and not hand out that text.
        status = 500;
        Assert.Equal(("ApiError", 2), await OutcomeAsync(server, account));
        // From here on the connection itself fails instead of returning a code. The outcome for
        // the player must be the same.
        await service.StopAsync();
        Assert.Equal(("ApiError", 2), await OutcomeAsync(server, account));
    }

    /// <summary>
    /// The caller adds the address and the handler before it starts the service. Logging is cleared
    /// to keep the requests out of the test output.
    /// </summary>
    private static WebApplication CreateService()
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        return builder.Build();
    }

    /// <summary>
    /// Asking is itself a question: where "Why?" gets an answer, Today already includes it. With
    /// the almanac it gets none, so there it reads the count without changing it.
    /// </summary>
    private static async Task<(string? Status, int Today)> OutcomeAsync(TestServer server, string account)
    {
        var data = (await AskAsync(server, account, "Why?"))["data"]!;
        return ((string?)data["status"], (int)data["limits"]!["daily_amount"]!);
    }

    /// <summary>
    /// Posts the form and returns the whole response, so that a caller can look at "error" as well
    /// as "data". The account is the start of the path, as LoginAsync returns it.
    /// </summary>
    private static Task<JsonObject> AskAsync(TestServer server, string account, string text, string locale = "en") =>
        server.PostAsync(account + "get_gpt_answer", new FormUrlEncodedContent(new Dictionary<string, string>
        {
            ["avatar_id"] = "mur_npc_quill", ["gender"] = "male", ["locale"] = locale, ["nick"] = "Odo", ["text"] = text,
        }));
}
