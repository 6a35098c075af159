/*
 * Checks small value types and lists: masked numbers, sizes, versions, dates, durations and
 * priority lists. Most JSON tests send a value through Saved, which writes and reads it again,
 * while others read handwritten JSON to cover malformed input. The tests need no scene and so do
 * not use the GameTest base class.
 */
using Newtonsoft.Json;

namespace Tests;

public class ValueTests
{
    static T Saved<T>(T value) => JsonConvert.DeserializeObject<T>(JsonConvert.SerializeObject(value))!;

    [Fact]
    public void Calculations_with_numbers_that_are_masked_in_memory_have_the_same_results_as_with_plain_numbers()
    {
        SInt lives = 3;
        SLong coins = long.MaxValue;
        SDouble earnings = 1.5;
        lives++;
        lives -= 10;
        // Overflow wraps around as with a plain long, so the largest value plus 1 becomes the
        // smallest.
        coins += 1;
        earnings += 2;
        // The steps are 1.5 + 2 = 3.5, then 10 - 7 = 3. The next line adds 3 - 3 = 0, so the
        // result stays 3.
        earnings = 10 - earnings * 2L;
        earnings += earnings - 3f;
        Assert.Equal((-6, long.MinValue, 3.0), ((int)lives, coins.Value, (double)earnings));

        var copy = earnings;
        Assert.Equal(7.5, copy.Add(4.5).Value);
        // Adding to the copy leaves the number it was copied from at 3.
        Assert.Equal("3", earnings.ToString());
        // The conversion from long keeps the low 32 bits, so 2^32 + 1 becomes 1.
        Assert.Equal(1, ((SInt)((1L << 32) + 1)).Value);
        // A default value never ran a constructor or a conversion, but must still read as 0.
        Assert.Equal((0, 0, 0), (default(SInt).Value, default(SLong).Value, default(SDouble).Value));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(1e-300)]
    [InlineData(double.MaxValue)]
    [InlineData(int.MinValue)]
    public void Masked_numbers_are_not_readable_in_JSON_and_are_loaded_unchanged(double number)
    {
        SDouble masked = 7;
        // Overwrites an existing value, so the setter is covered as well as the conversion.
        masked.Value = number;
        Assert.Equal(number, Saved(masked).Value);
        // Some numbers do not fit into an int or a long. The same cast is used on both sides, so
        // what it yields does not matter.
        Assert.Equal((int)number, Saved(new SInt((int)number)).Value);
        Assert.Equal((long)number, Saved(new SLong((long)number)).Value);
        if (number != 0) Assert.DoesNotContain(JsonConvert.SerializeObject(number), JsonConvert.SerializeObject(masked));
    }

    [Fact]
    public void Sizes_and_versions_and_dates_are_loaded_from_JSON_unchanged()
    {
        Assert.Equal("""{"W":3,"H":2}""", JsonConvert.SerializeObject(new Size(3, 2)));
        Assert.Equal(new Size(3, 2), Saved(new Size(3, 2)));
        Assert.Equal("""{"Maj":1,"Min":4,"P":12,"B":3}""", JsonConvert.SerializeObject(new Version(1, 4, 12, 3)));
        Assert.Equal(new Version(1, 4, 12, 3), Saved(new Version(1, 4, 12, 3)));

        var utc = new DateTime(2021, 3, 4, 5, 6, 7, DateTimeKind.Utc);
        var read = Saved<UDateTime>(utc);
        // Comparing DateTime values ignores their kind, which is why the kind is compared
        // separately.
        Assert.Equal((utc.ToLocalTime(), DateTimeKind.Local), (read.DateTime, read.DateTime.Kind));
        Assert.Equal(0, read.CompareTo(utc));
        Assert.Equal("2021-03-04T05:06:07.0000000Z", UDateTime.ConvertToString(utc));
        Assert.Equal(utc.ToLocalTime(), UDateTime.ConvertToDateTime(UDateTime.ConvertToString(utc)));
        // Unreadable and empty text gives DateTime.MinValue instead of an exception.
        foreach (string text in new[] { "soon", "" }) Assert.Equal(DateTime.MinValue, UDateTime.ConvertToDateTime(text));
        // Covers bad text as well as JSON values of the wrong type, including a nested object and
        // arrays.
        foreach (string value in new[] { "\"soon\"", "\"\"", "7", "{\"day\":[7]}", "[7]" })
        {
            // The valid second element shows that the reader consumes the bad value completely. If
            // it stopped inside {"day":[7]}, the rest of the array could not be read.
            var times = JsonConvert.DeserializeObject<UDateTime[]>($$"""[{"_dateTime":{{value}}},{"_dateTime":"2021-03-04"}]""")!;
            Assert.Equal([DateTime.MinValue, new(2021, 3, 4)], times.Select(time => time.DateTime));
        }
    }

    [Theory]
    [InlineData("01:00:00", 1)]
    [InlineData("2", 48)]
    [InlineData("-1.02:00:00", -26)]
    [InlineData("1:2:00:00", 26)]
    [InlineData("-1:2:30:00.0", -26.5)]
    [InlineData("25:00:00", 0)]
    [InlineData("soon", 0)]
    [InlineData(null, 0)]
    public void A_duration_is_read_from_text_and_is_0_if_the_text_is_invalid(string? text, double hours) =>
        Assert.Equal(TimeSpan.FromHours(hours),
            JsonConvert.DeserializeObject<UTimeSpan>($$"""{"timeSpan":{{JsonConvert.SerializeObject(text)}}}""")!.TimeSpan);

    [Fact]
    public void Versions_can_be_compared_by_only_the_first_parts_of_their_numbers()
    {
        var (older, newer) = (new Version(1, 4, 12, 3), new Version(1, 4, 13, 0));
        Assert.True(older < newer);
        // Down to the minor number both are 1.4 and therefore equal. The patch numbers 12 and 13
        // decide the next comparison.
        Assert.Equal(0, older.CompareTo(newer, Version.Category.Minor));
        Assert.True(older.CompareTo(newer, Version.Category.Patch) < 0);
        // The last digit of "0002" pads the fourth number from 3 to 03, while the others stay
        // unpadded.
        Assert.Equal("v_1.4.12.03", older.GetString(4, "v_", "0002"));
        // Numbers missing from the text are read as 0.
        Assert.Equal("2.1.0.0", Version.FromBaseString("2.1").ToBaseString());
    }

    /// <summary>
    /// The name tells items of equal priority apart, so the tests can see their order.
    /// </summary>
    sealed class Task(int priority, string name) : AIntPriorityItem<Task>
    {
        public override int ItemPriority => priority;
        public override string ToString() => priority + name;
    }

    [Fact]
    public void A_priority_list_sorts_added_items_and_refuses_insertion_at_an_index()
    {
        IntPriorityList<Task> tasks = [new(5, "a"), new(1, ""), new(5, "b")];
        ((ICollection<Task>)tasks).Add(new(3, ""));
        // Lower priorities come first, and items of equal priority stay in the order in which they
        // were added.
        Assert.Equal("1 3 5a 5b", string.Join(' ', tasks));
        Assert.Throws<InvalidOperationException>(() => tasks.Insert(0, new(9, "")));
        // The call through the interface must be refused as well, or it would bypass the sorting.
        Assert.Throws<InvalidOperationException>(() => ((IList<Task>)tasks).Insert(0, new(9, "")));

        // Assigning by index replaces an item without sorting again, so 9 stays in front of 3. The
        // added 4 then goes before the first item with a greater priority, which is this 9.
        tasks[0] = new(9, "");
        tasks.Add(new(4, ""));
        Assert.Equal("4 9 3 5a 5b", string.Join(' ', tasks));
        // Comparing with an object of another type gives 0 instead of an exception.
        Assert.Equal((0, -1), (tasks[0].CompareTo("text"), Math.Sign(tasks[0].CompareTo(tasks[1]))));
    }

    [Fact]
    public void A_disposed_TempPriorityList_is_emptied_and_used_again()
    {
        var first = TempPriorityList<int>.GetList([3, 1, 2]);
        Assert.Equal([1, 2, 3], first);
        first.Dispose();
        // Disposing twice must not offer the list for reuse twice. Otherwise second and third
        // would be the same list, and two users would overwrite each other's items.
        first.Dispose();
        using var second = TempPriorityList<int>.GetList(50);
        using var third = TempPriorityList<int>.GetList();
        Assert.Same(first, second);
        Assert.NotSame(second, third);
        Assert.Equal((0, true), (second.Count, second.Capacity >= 50));
    }
}
