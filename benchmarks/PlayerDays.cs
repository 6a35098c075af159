/*
 * Simulates each kind of player on a separate thread, collects one Diary per day, then prints a
 * table per player and writes an SVG chart into the current folder. Show joins all threads before
 * it reads the results, so the lists need no locks. The lists have the same order as Players, from
 * which Draw takes names and colors by index. A life ends early when the player gets the last car,
 * so the lists can differ in length.
 */
using System.Globalization;
using System.Text;
using Tests;

namespace Benchmarks;

/// <summary>
/// Simulates months of play by different kinds of players. Prints a line for each day and draws a chart. The chart shows the best car of
/// each player, and how often the player had nothing to do in the most boring visit of each day.
/// </summary>
static class PlayerDays
{
    public const string Name = "players";

    const int MaxDays = 150;
    const string ChartFile = "players.svg";

    static readonly (Habit Habit, int Days, string Color)[] Players =
    [
        (Habit.Guest, 30, "#2FA8FF"), (Habit.Regular, MaxDays, "#3FB24A"), (Habit.RegularWithoutVideos, MaxDays, "#FF8A1F"), (Habit.Fan, MaxDays, "#9A5BFF"),
    ];

    static int LastCar => CarLevels.All.Count;

    public static void Show()
    {
        using var game = new FreshGame(); // LastCar can only be read while a game exists
        // Each player has a game and a thread of its own, because a game belongs to one thread.
        List<Diary>[] lives = [.. Players.Select(_ => new List<Diary>())];
        // Simulate is an iterator, so its body, including the creation of the player, runs inside
        // AddRange on the new thread. Each thread writes only to the list at its own index.
        Thread[] threads = [.. Players.Select((player, i) => new Thread(() => lives[i].AddRange(Simulate(player.Habit, player.Days))))];
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        for (int i = 0; i < Players.Length; i++) Print(Players[i].Habit, lives[i]);
        File.WriteAllText(ChartFile, Draw(lives));
        Console.WriteLine($"{Environment.NewLine}{Path.GetFullPath(ChartFile)}");
    }

    static IEnumerable<Diary> Simulate(Habit habit, int days)
    {
        using var player = new EverydayPlayer(habit);
        for (int number = 1; number <= days; number++)
        {
            var day = player.LiveADay(number);
            yield return day;
            // Stops after the day has been returned, so the day with the last car is still part of
            // the diary.
            if (day.Car == LastCar) break;
        }
    }

    static void Print(Habit habit, IReadOnlyList<Diary> days)
    {
        Report.Title($"The {habit.Name}");
        Row("day", "car", "level", "coins/s", "bought", "diamonds", "idle", "worst visit", "on return", "spent on", "what was new");
        foreach (var day in days)
        {
            Row(day.Day, day.Car, day.Level, day.CoinsPerSecond, day.CarsBought, day.Earned, day.Idle, day.IdlestVisit, day.OnReturn, day.Spent, day.Opened);
        }

        // The headings go through the same format as the numbers: strings ignore specifiers such
        // as 0.0e0, but keep the column widths. The percent formats multiply by 100, so 0.25 is
        // printed as 25%.
        static void Row(params object[] cells) => Console.WriteLine(string.Format(
            CultureInfo.InvariantCulture, "  {0,3} {1,4} {2,6} {3,9:0.0e0} {4,7} {5,9:0} {6,6:0%} {7,12:0%} {8,10}  {9}; {10}", cells));
    }

    static string Draw(IReadOnlyList<IReadOnlyList<Diary>> lives)
    {
        // The chart of the cars covers y from 30 to 450, and the chart of the idle shares below it
        // covers 490 to 590, which is bottom.
        const int left = 50, width = 900, top = 30, cars = 420, gap = 40, idle = 100, bottom = top + cars + gap + idle;
        // The longest life sets the scale of the time axis for all players.
        int days = lives.Max(life => life.Count);
        var svg = new StringBuilder();
        Add($"<svg xmlns='http://www.w3.org/2000/svg' width='{left + width + 30}' height='{bottom + 40}' font-family='sans-serif' font-size='13'>");
        Add($"<rect width='100%' height='100%' fill='#FFFDF6'/>");
        for (int car = 0; car <= LastCar; car += 10) Line(Height(car), $"{car}");
        for (int half = 0; half <= 2; half++) Line(Idle(half / 2f), $"{50 * half} %");
        for (int day = 0; day <= days; day += 10) Add($"<text x='{Day(day)}' y='{bottom + 22}' text-anchor='middle'>{day}</text>");
        for (int i = 0; i < lives.Count; i++)
        {
            var (habit, _, color) = Players[i];
            Curve(lives[i].Select(day => (day.Day, Height(day.Car))), 3);
            // Both curves of a player have the same color; the thinner one is the idle share.
            Curve(lives[i].Select(day => (day.Day, Idle(day.IdlestVisit))), 1.5f);
            Add($"<text x='{left + 12}' y='{top + 20 * (i + 1)}' fill='{color}' font-weight='bold'>{habit.Name}</text>");

            void Curve(IEnumerable<(int Day, double Y)> points, float stroke)
            {
                // The invariant culture is necessary because a decimal comma would be read as a
                // separator between coordinates.
                string coordinates = string.Join(' ', points.Select(point => FormattableString.Invariant($"{Day(point.Day)},{point.Y:0.0}")));
                Add($"<polyline fill='none' stroke='{color}' stroke-width='{stroke}' points='{coordinates}'/>");
            }
        }
        Add($"</svg>");
        return svg.ToString();

        // With 150 days, day 30 is at 50 + 900 * 30 / 150 = 230.
        double Day(double day) => Math.Round(left + width * day / days, 1);

        // In SVG, y grows downwards, so the fraction is inverted: car 0 is at 450 and the last car
        // at 30. The parameter is a double to avoid an integer division.
        static double Height(double car) => top + cars * (1 - car / LastCar);

        static double Idle(double fraction) => top + cars + gap + idle * (1 - fraction);

        void Line(double y, string text) => Add(
            $"<line x1='{left}' x2='{left + width}' y1='{y}' y2='{y}' stroke='#D8D2E4'/><text x='{left - 8}' y='{y + 4}' text-anchor='end'>{text}</text>");

        // Takes a FormattableString so that the numbers are not formatted before the invariant
        // culture is applied. With a string parameter, the culture of the computer would decide
        // about decimal commas.
        void Add(FormattableString line) => svg.AppendLine(line.ToString(CultureInfo.InvariantCulture));
    }
}
