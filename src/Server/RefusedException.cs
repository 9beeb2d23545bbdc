using Microsoft.AspNetCore.Http;

namespace SableFen.Server;

/// <summary>A request that the server will not serve: it is logged, answered with an error status, and stores nothing.</summary>
internal sealed class RefusedException(string reason, int status = StatusCodes.Status400BadRequest) : Exception(reason)
{
    public int Status => status;
}
