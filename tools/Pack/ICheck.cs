namespace Lobbyhop.Pack;

/// <summary>Looks for faults in the content. Every class with this interface runs in every build, before anything is packed.</summary>
public interface ICheck
{
    IEnumerable<ContentProblem> Run(Workshop workshop);
}
