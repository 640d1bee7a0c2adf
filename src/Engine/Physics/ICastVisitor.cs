namespace Engine;

internal interface ICastVisitor
{
    /// <summary>Nothing farther than this is of interest any more.</summary>
    float Length { get; }

    void Visit(Collider collider);
}
