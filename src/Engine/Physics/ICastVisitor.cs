namespace Engine;

internal interface ICastVisitor
{
    /// <summary>Nothing beyond this distance matters any more.</summary>
    float Length { get; }

    void Visit(Collider collider);
}
