namespace Brindlecourt.Bench;

/// <summary>A row of the table. It travels from the process that measured it as one line.</summary>
/// <param name="IsMet">Null for a figure that has no goal.</param>
internal sealed record Result(string What, string Value, string Goal = "", bool? IsMet = null, string Remark = "")
{
    private const char Gap = '\t';

    public static Result? Parse(string line) => line.Split(Gap) is [var what, var value, var goal, var isMet, var remark]
        ? new Result(what, value, goal, isMet == "" ? null : bool.Parse(isMet), remark)
        : null;

    public void Send() => Console.WriteLine(string.Join(Gap, What, Value, Goal, IsMet, Remark));

    public override string ToString() =>
        $"{What,-38}{Value,11}  {Goal,-18}{IsMet switch { true => "met", false => "MISSED", null => "" },-8}{Remark}".TrimEnd();
}
